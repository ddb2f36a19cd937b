import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { RoundBox } from '../lists/RoundBox';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

export const CHOICE_ROW_HEIGHT = 48;

type Props = {
  title: string;
  isSelected: boolean;
  color: string;
  onPress: () => void;
  testID?: string;
  /** Replaces the title and the check mark. */
  children?: ReactNode;
};

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: CHOICE_ROW_HEIGHT,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  title: { flex: 1, marginRight: 12, color: colors.texts.inputText },
}));

/** A row of a single-choice list. */
export function ChoiceRow({ title, isSelected, color, onPress, testID, children }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="radio"
      accessibilityLabel={title}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {children ?? (
        <>
          <MediumFont numberOfLines={1} style={styles.title}>
            {title}
          </MediumFont>
          <RoundBox selected={isSelected} color={color} />
        </>
      )}
    </Pressable>
  );
}
