import { makeStyles } from '@/ui/theme/makeStyles';

/** The text inputs of the time-log editor. */
export const useLogInputStyle = makeStyles(({ colors, text }) => ({
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    padding: 0,
    fontSize: text.medium.size,
    fontFamily: text.family.regular,
    color: colors.texts.regular,
    outlineWidth: 0,
  },
  note: { height: 150, paddingVertical: 10, textAlignVertical: 'top' },
}));
