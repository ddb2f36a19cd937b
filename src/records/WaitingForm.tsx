import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { plainText } from '@/fields/readValue';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { makeStyles } from '@/ui/theme/makeStyles';
import { HeaderFrame } from './header/HeaderFrame';

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorBackground,
  },
  content: { flex: 1 },
}));

/** Where the form will stand: what is known of the record already, and the way back. */
export const WaitingForm = observer(function WaitingForm({ children }: { children?: ReactNode }) {
  const styles = useStyles();
  const navigation = useNavigation();
  // A link names the record only: its line stays free, as an untitled one has a text.
  const title = plainText(useRecordModalData().currentRecord?.title) || '\u00A0';
  return (
    <View style={styles.screen}>
      <HeaderFrame isPlain title={title} onBackPress={navigation.goBack} />
      <View style={styles.content}>{children}</View>
    </View>
  );
});
