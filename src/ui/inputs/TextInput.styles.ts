import { Platform, type TextStyle } from 'react-native';
import { isIOS } from '@/platform/device';
import { withAlpha } from '../theme/colors';
import { FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';

/** Only browsers need it. */
export const growsWithText = Platform.select({ web: { fieldSizing: 'content' } as TextStyle });

export const useStyles = makeStyles(({ colors, text, isLightTheme, accents }) => ({
  field: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 36 },
  underline: { borderBottomWidth: 1, borderBottomColor: withAlpha(colors.border.primary, 0.6) },
  border: {
    borderWidth: 1,
    borderRadius: 10,
    borderColor: isLightTheme
      ? colors.progress.backgroundDark
      : withAlpha(colors.progress.backgroundDark, 0.2),
    paddingHorizontal: 12,
    paddingTop: isIOS ? 8 : 5,
    paddingBottom: isIOS ? 8 : 5,
  },
  multilineBorder: { paddingTop: isIOS ? 4 : 10 },
  errorLine: { borderColor: colors.main.error, borderBottomColor: colors.main.error },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 24,
    padding: 0,
    fontFamily: text.family.regular,
    fontSize: FontSize.M,
    lineHeight: 22,
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
  textPress: { flex: 1, minWidth: 0, minHeight: 24, justifyContent: 'center' },
  text: { color: isLightTheme ? colors.texts.darkBlue : colors.main.light },
  clear: { marginLeft: 8 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingTop: 4 },
  error: { flex: 1 },
  counter: { marginLeft: 'auto', textAlign: 'right', color: colors.texts.mediumGray },
  fullCounter: { color: accents.error },
}));
