/*
 * Shows an icon in one of two sizes, either an emoji as text or an SVG that is loaded by its name.
 */
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { Urls } from '@/utils/Urls';
import { Typography } from '../theme/typography';

type Props = {
  isEmoji?: boolean;
  /** An icon name, or the emoji. */
  icon: string;
  /**
   * Tints the SVG only; an emoji ignores it.
   */
  fill?: string;
  fontSize?: 'small' | 'medium';
};

const styles = StyleSheet.create({
  emoji: { textAlign: 'center' },
  small: { width: 16, height: 16 },
  medium: { width: 24, height: 24 },
});

/** The icon of a choice. */
export function SelectIcon({ isEmoji = false, icon, fill, fontSize = 'small' }: Props) {
  const isSmall = fontSize === 'small';
  if (isEmoji) {
    return (
      <Typography fontSize={isSmall ? 14 : 24} lineHeight={isSmall ? 18 : 30} style={styles.emoji}>
        {icon}
      </Typography>
    );
  }
  // The name becomes one segment of a URL, so it is encoded: "a b" turns into "a%20b", and a slash
  // cannot start another segment.
  return (
    <Image
      testID="single-select-svg-icon"
      accessibilityLabel=""
      source={`${Urls.SINGLE_SELECT_ICONS}${encodeURIComponent(icon)}.svg`}
      tintColor={fill}
      contentFit="contain"
      style={isSmall ? styles.small : styles.medium}
    />
  );
}
