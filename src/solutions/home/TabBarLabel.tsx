import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ isTablet, text }) => ({
  label: {
    fontFamily: text.family.medium,
    fontWeight: '400',
    ...(isTablet
      ? { fontSize: 14, lineHeight: 24, marginStart: 10 }
      : {
          fontSize: 10,
          // With large system text, this is the height that the icon leaves.
          lineHeight: 12,
          // Long names reach into the tab's padding.
          marginHorizontal: '-9%',
          maxWidth: '118%',
          textAlign: 'center',
        }),
  },
}));

/** The name of a tab. "Notifications" has only 64 points on the narrowest phones, so the text shrinks to fit. */
export function TabBarLabel({ color, title }: { color: string; title: string }) {
  const styles = useStyles();
  return (
    <MediumFont
      adjustsFontSizeToFit
      maxFontSizeMultiplier={COMPACT_FONT_SCALE}
      numberOfLines={1}
      style={[styles.label, { color }]}
    >
      {title}
    </MediumFont>
  );
}
