/*
 * Draws a full-width row that can be pressed, with a title or custom content at the left and a
 * grey arrow at the right. What a press does comes from the caller, through the touchable props.
 */
import type { ReactNode } from 'react';
import { Touchable, type TouchableProps } from '../buttons/Touchable';
import { ArrowRightIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props = TouchableProps & {
  title: string;
  /** Replaces the title. */
  children?: ReactNode;
};

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: 44,
    paddingRight: 12,
  },
}));

/** A row that opens a file source. */
export function ArrowButton({ title, children, ...props }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // The row style follows the spread props, so a style from the caller has no effect.
  return (
    <Touchable {...props} style={styles.row}>
      {children ?? <MediumFont>{title}</MediumFont>}
      <ArrowRightIcon fill={colors.icon.lightGrey} />
    </Touchable>
  );
}
