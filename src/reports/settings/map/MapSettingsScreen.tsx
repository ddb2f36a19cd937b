/*
 * Gives the map setting screens a common header and a scrolling body. The first screen has a close
 * button and no back button, and the others the reverse.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useStackNavigation } from '@/navigation/useStackNavigation';
import { isIOS } from '@/platform/device';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useCloseWithView } from '../useCloseWithView';

interface Props {
  title: string;
  /** Whether the screen closes the sheet; others lead back. */
  isFirst?: boolean;
  children: ReactNode;
}

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  body: { padding: 16 },
}));

/** The frame of the map settings. What is chosen applies at once, so there is no "Done". */
export const MapSettingsScreen = observer(function MapSettingsScreen({
  title,
  isFirst = false,
  children,
}: Props) {
  const styles = useStyles();
  // Cancel and close both go back one step. On the first screen that step leaves the settings, so
  // a single action is enough for either button. The same function is handed to
  // `useCloseWithView`.
  const { goBack } = useStackNavigation();
  useCloseWithView(goBack);
  return (
    <View style={styles.screen}>
      <ModalHeader
        hasBorderTopRadius
        hasTopBar={isIOS}
        title={title}
        leftComponent={isFirst ? 'none' : 'back'}
        onCancel={goBack}
        rightComponent={isFirst ? 'close' : 'none'}
        onClose={goBack}
      />
      <HeaderDivider />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        {children}
      </ScrollView>
    </View>
  );
});
