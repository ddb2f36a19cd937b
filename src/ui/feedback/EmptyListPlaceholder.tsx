/*
 * Stacks an optional image, a title, a subtitle and an optional link in the middle of the space
 * its parent gives. The texts are shown as they arrive, so callers translate them first.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { linkingType } from '@/api/redirectTo';
import { LearnMoreLink } from '../buttons/LearnMoreLink';
import { makeStyles } from '../theme/makeStyles';
import { LargeFont, SmallFont } from '../theme/typography';

type Props = {
  image?: ReactNode;
  title: string;
  subtitle: string;
  /**
   * Adds 16 on the left and right, for a parent without side padding.
   */
  withPadding?: boolean;
  learnMoreLink?: linkingType;
};

/**
 * The subtitle follows the theme's small text, one larger and with a line height two lower, but
 * takes its weight from the extra small text. Changing those theme entries changes it too. Its
 * width stops at 420, which keeps lines short on wide screens.
 */
const useStyles = makeStyles(({ colors, text, isLightTheme }) => ({
  block: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  padding: { paddingHorizontal: 16 },
  title: { marginTop: 20, marginBottom: 10, textAlign: 'center', color: colors.texts.inputText },
  subtitle: {
    maxWidth: 420,
    textAlign: 'center',
    fontSize: text.small.size + 1,
    lineHeight: text.small.lineHeight - 2,
    fontWeight: text.extraSmall.weight,
    color: isLightTheme ? colors.texts.mediumGray : colors.materialColorPalette.colorOnBackground,
  },
  link: { marginTop: 8 },
}));

/** The empty state of a list. */
export function EmptyListPlaceholder({ image, title, subtitle, withPadding = false, learnMoreLink }: Props) {
  const styles = useStyles();
  return (
    <View style={[styles.block, withPadding && styles.padding]}>
      {image}
      <LargeFont style={styles.title}>{title}</LargeFont>
      <SmallFont style={styles.subtitle}>{subtitle}</SmallFont>
      {learnMoreLink ? <LearnMoreLink link={learnMoreLink} style={styles.link} /> : null}
    </View>
  );
}
