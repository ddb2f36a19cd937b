/*
 * Shows a sheet with a grid of colour circles, one row for each group of shades. It holds no
 * state: a press goes straight to the caller, which stores the colour and passes the new
 * visibility.
 */
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { pickerColors } from '@/model/colors/pickerColors';
import { HeaderDivider } from '../lists/dividers';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { makeStyles } from '../theme/makeStyles';
import { ColorCircle } from './ColorCircle';

type Props = {
  isVisible: boolean;
  /**
   * Called when the sheet or its header asks to close, not after a press on a colour.
   */
  handleClose: () => void;
  /** The choice whose colour is marked as selected. */
  choice?: { value_color?: string };
  /** The caller closes the sheet. */
  handleColorPress: (color: string) => void;
};

/**
 * The circles of a row share its width equally. At the full 400, the padding leaves 368, so five
 * circles with four gaps of 12 would be 64 wide each.
 */
const useStyles = makeStyles(() => ({
  grid: { width: '100%', maxWidth: 400, alignSelf: 'center', padding: 16, gap: 12 },
  row: { flexDirection: 'row', gap: 12 },
}));

/** The sheet in which a colour is chosen. */
export function SelectColorsPicker({ isVisible, handleClose, choice, handleColorPress }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The first shade is the key of its row, so no two rows may begin with the same colour. Without
  // a choice, or with a colour that is not in the grid, no circle is marked.
  return (
    <FormSheetModal isVisible={isVisible} onClose={handleClose} closeOnSwipe={false}>
      <ModalHeader hasTopBar title={t('color-picker.title')} leftComponent="title" onClose={handleClose} />
      <HeaderDivider />
      <ScrollView contentContainerStyle={styles.grid}>
        {pickerColors.map((shades) => (
          <View key={shades[0]} style={styles.row}>
            {shades.map((color) => (
              <ColorCircle
                key={color}
                color={color}
                isActive={color === choice?.value_color}
                handlePress={handleColorPress}
              />
            ))}
          </View>
        ))}
      </ScrollView>
    </FormSheetModal>
  );
}
