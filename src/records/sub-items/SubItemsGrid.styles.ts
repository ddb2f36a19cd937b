import { makeStyles } from '@/ui/theme/makeStyles';

/** The padding before the first column. */
export const SIDE = 12;
const ROW_HEIGHT = 60;

export const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  grid: { marginTop: 8, overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  table: { flexGrow: 1 },
  header: {
    flexDirection: 'row',
    minHeight: 32,
    paddingLeft: SIDE,
    backgroundColor: isLightTheme ? colors.container.porcelain : colors.container.fieldTag,
  },
  headerItem: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingRight: SIDE,
    outlineOffset: -2,
  },
  headerLabel: { flexShrink: 1, color: colors.icon.darkGrey },
  sortMark: { flexDirection: 'row', alignItems: 'center', marginLeft: 8, gap: 2, opacity: 0.6 },
  row: {
    minHeight: ROW_HEIGHT,
    backgroundColor: isLightTheme ? colors.main.light : colors.container.porcelain,
  },
  divider: {
    height: 1,
    backgroundColor: isLightTheme ? colors.dividers.headerDivider : colors.dividers.bottomBarDivider,
  },
  caption: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 24,
    marginTop: 6,
    paddingHorizontal: SIDE,
  },
  captionText: { lineHeight: 20, color: colors.texts.labelGray },
  cells: { flexDirection: 'row', flexGrow: 1, paddingLeft: SIDE },
  cell: { justifyContent: 'center', paddingRight: SIDE, overflow: 'hidden' },
}));
