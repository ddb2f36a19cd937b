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

/** A placeholder while the record loads: what is already known of it, and a back button. */
export const WaitingForm = observer(function WaitingForm({ children }: { children?: ReactNode }) {
  const styles = useStyles();
  const navigation = useNavigation();
  // A link contains only the record's id: reserve the title's line until it has loaded. (Untitled records
  // have a placeholder text.)
  const title = plainText(useRecordModalData().currentRecord?.title) || '\u00A0';
  return (
    <View style={styles.screen}>
      <HeaderFrame isPlain title={title} onBackPress={navigation.goBack} />
      <View style={styles.content}>{children}</View>
    </View>
  );
});
