/*
 * Renders one template as a card that can be pressed anywhere, with its icon beside the title and
 * description and a call to action below a divider. It holds no state and leaves the press to its
 * parent.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { FAIcon } from '@/ui/icons/FAIcon';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useColorDarkMode } from '@/ui/theme/useColorDarkMode';

interface Props {
  title: string;
  dscr?: string;
  icon: string;
  primaryColor: string;
  onPress?: () => void;
}

/**
 * Both `card` and `top` grow. In a row of two cards the shorter one is stretched to the height of
 * the other, and `top` takes up the spare room, so dividers and actions line up at the bottom.
 */
export const useTemplateCardStyles = makeStyles(({ colors, isLightTheme, accents }) => ({
  card: {
    flex: 1,
    padding: 16,
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
    boxShadow: isLightTheme ? '0px 1px 3px rgba(41, 52, 68, 0.08)' : undefined,
  },
  top: { flex: 1, flexDirection: 'row', gap: 12 },
  texts: { flex: 1 },
  title: { fontWeight: '600', color: colors.texts.inputText },
  description: { marginTop: 4, fontWeight: '400', color: colors.texts.mediumGray },
  divider: { marginTop: 16 },
  action: { alignSelf: 'flex-end', paddingTop: 14 },
  actionText: { color: accents.link },
}));

/** The card of a template. */
export function SolutionTemplateItem({ title, dscr, icon, primaryColor, onPress }: Props) {
  const { t } = useTranslation();
  const styles = useTemplateCardStyles();
  // On a tablet the description is cut after three lines, which limits the difference between
  // neighbouring cards. On a phone `undefined` sets no limit, so the whole text is shown.
  const isTablet = useIsTablet();
  // The template's own colour is adapted to the colour mode before it is used for the icon.
  const { adaptiveSolutionColor } = useColorDarkMode(primaryColor);
  return (
    <Touchable testID={`template-${title}`} onPress={onPress} activeOpacity={0.8} style={styles.card}>
      <View style={styles.top}>
        <FAIcon iconName={icon} iconColor={adaptiveSolutionColor} iconSize={28} containerSize={52} />
        <View style={styles.texts}>
          <MediumFont numberOfLines={1} style={styles.title}>
            {title}
          </MediumFont>
          <SmallFont numberOfLines={isTablet ? 3 : undefined} style={styles.description}>
            {dscr}
          </SmallFont>
        </View>
      </View>
      <ThinDivider style={styles.divider} />
      <View style={styles.action}>
        <MediumFont style={styles.actionText}>{t('solutions-add.use-template')}</MediumFont>
      </View>
    </Touchable>
  );
}
