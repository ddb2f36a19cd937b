/*
 * Draws a pressable text label whose colour comes from the caller, and dims it to half its opacity
 * while it is disabled.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';

interface Props {
  title: string;
  color: string;
  disabled?: boolean;
  onPress: () => void;
  testID?: string;
}

/** A text button in the header of a form, such as "Done" or "Cancel". */
export function HeaderButton({ title, color, disabled = false, onPress, testID }: Props) {
  const styles = useStyles();
  return (
    <Touchable
      testID={testID}
      disabled={disabled}
      aria-disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      style={styles.button}
    >
      <MediumFont style={{ color, opacity: disabled ? 0.5 : 1 }}>{title}</MediumFont>
    </Touchable>
  );
}

/**
 * The padding counts together with the hitSlop of 12: sideways 16 + 12 = 28 points around the
 * title react to a press, vertically 8 + 12 = 20.
 */
const useStyles = makeStyles(() => ({ button: { paddingHorizontal: 16, paddingVertical: 8 } }));
