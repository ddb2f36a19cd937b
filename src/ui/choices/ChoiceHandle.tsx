/*
 * Puts a menu icon into a drag handle that carries the given label as its name.
 */
import { MenuIcon } from '../icons/icons';
import { DragHandle } from '../lists/DragHandle';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';

/**
 * The icon is 16 wide in a box of 36, which leaves 10 on each side; the negative margin takes up
 * that space on the left.
 */
const useStyles = makeStyles(() => ({
  handle: { width: 36, height: 40, marginLeft: -12, alignItems: 'center', justifyContent: 'center' },
}));

/** Drags a choice to another position. */
export function ChoiceHandle({ label }: { label: string }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <DragHandle name={label} style={styles.handle}>
      <MenuIcon size={16} fill={colors.icon.lightGrey} />
    </DragHandle>
  );
}
