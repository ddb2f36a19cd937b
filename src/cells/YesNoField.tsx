/*
 * Draws a yes or no value in the display format that the field's params choose. The value picks
 * between the field's own colour and a grey that depends on the theme, and one common set of props
 * is passed to whichever format component was found.
 */
import { View } from 'react-native';
import { isYes } from '@/fields/yesNoChoices';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { getSetting } from '@/model/fields/missingSettings';
import type { YesNoDisplayFormat } from '@/model/fields/YesNoDisplayFormat';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { formats } from './parts/yesNoFormats';

type Props = FieldCellProps & { onChange?: () => void };

const ignore = () => undefined;
/**
 * The alpha of 0.5 lets the background show through the grey in the dark theme.
 */
const greyAtNight = withAlpha(Colors.custom6, 0.5);

const useStyles = makeStyles(({ isLightTheme }) => ({
  cell: { alignSelf: 'flex-start' },
  off: { backgroundColor: isLightTheme ? Colors.custom6 : greyAtNight },
  segments: { backgroundColor: isLightTheme ? Colors.custom3 : greyAtNight },
}));

export function YesNoField({ fieldValue, params, editable = true, onChange = ignore, ...views }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const value = isYes(fieldValue);
  const color = getSetting('yesnofield', params, 'color');
  const offColor = styles.off.backgroundColor;
  // The cast checks nothing at run time, so a missing or unknown display_format ends up at the
  // checkmark.
  const Format = formats[params?.display_format as YesNoDisplayFormat] ?? formats.checkmark;
  // A yes or no cell never counts as empty, so the frame gets no empty view. In the props,
  // selectedIndex 0 has to stay the yes entry of values.
  return (
    <CellFrame GroupViewComponent={views.GroupViewComponent} isEmpty={false}>
      <View style={styles.cell}>
        <Format
          testID="field-data"
          isEditable={false}
          enabled={editable}
          value={value}
          fill={value ? color : offColor}
          trackColor={{ true: color, false: offColor }}
          thumbColor={Colors.custom1}
          values={[t('common.yes'), t('common.no')]}
          selectedIndex={value ? 0 : 1}
          tintColor={value ? color : Colors.bRed}
          backgroundColor={styles.segments.backgroundColor}
          onChange={onChange}
          onValueChange={onChange}
        />
      </View>
    </CellFrame>
  );
}
