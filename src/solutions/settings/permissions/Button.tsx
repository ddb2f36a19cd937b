/*
 * Draws one choice of a radio group: a title with an optional picture, an optional description and
 * a round mark. It doesn't remember whether it is selected; the parent sets `isActive` and reacts
 * to `onPress`.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';

interface Props {
  title: string;
  description?: string;
  /** Shown after the title. */
  picture?: ReactNode;
  /**
   * Drives both the round mark and the checked state announced by screen readers, so the two can't
   * differ.
   */
  isActive: boolean;
  color: string;
  onPress: () => void;
}

/**
 * The texts take 80% of the row's inner width and leave the rest to the mark. `flexShrink` lets a
 * long title wrap instead of pushing the picture out.
 */
const useStyles = makeStyles(({ colors, text }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  pressed: { opacity: 0.6 },
  texts: { width: '80%' },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, color: colors.texts.inputText },
  description: { marginTop: 2, fontWeight: text.extraSmall.weight, color: colors.texts.gray },
}));

/** A radio button with a description. */
export function Button({ title, description, picture, isActive, color, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isActive}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <MediumFont style={styles.title}>{title}</MediumFont>
          {picture}
        </View>
        {description ? <SmallFont style={styles.description}>{description}</SmallFont> : null}
      </View>
      <RoundBox selected={isActive} color={color} />
    </Pressable>
  );
}
