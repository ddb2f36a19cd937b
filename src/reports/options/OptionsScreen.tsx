import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';

interface Props {
  title: string;
  /** Undefined on the first screen. */
  onBack?: () => void;
  children: ReactNode;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
}));

/** One screen of the options sheet. "Done" closes the sheet. */
export function OptionsScreen({ title, onBack, children }: Props) {
  const styles = useStyles();
  const navigation = useStackNavigation();
  return (
    <View testID="MenuContent" style={styles.screen}>
      <ModalHeader
        title={title}
        leftComponent={onBack ? 'back' : 'none'}
        rightComponent="done"
        onCancel={onBack}
        onClose={() => navigation.getParent().goBack()}
      />
      <ThinDivider />
      {children}
    </View>
  );
}
