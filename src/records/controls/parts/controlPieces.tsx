import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ArrowRightIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flex: 1 },
}));

/** An arrow to show that a press opens the value's editor; the field's frame handles the press. */
export function RecordModalArrowRight({ testID }: { testID?: string }) {
  const { colors } = useTheme().currentTheme;
  return (
    <View testID={testID}>
      <ArrowRightIcon fill={colors.icon.regentGray} />
    </View>
  );
}

type ValueWithArrowProps = { hasArrow: boolean; testID?: string; children?: ReactNode };

/** A value that is edited in another view, with an arrow at the end of its line. */
export function ValueWithArrow({ hasArrow, testID, children }: ValueWithArrowProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.value}>{children}</View>
      {hasArrow ? <RecordModalArrowRight testID={testID} /> : null}
    </View>
  );
}
