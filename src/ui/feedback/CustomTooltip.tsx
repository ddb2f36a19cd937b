/*
 * Wraps `Popover` with a fixed look: the children stay in place as its anchor, and `content` goes
 * into a themed box with a shadow.
 */
import type { ReactNode } from 'react';
import { Popover } from '../sheets/Popover';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';

/**
 * Offset and width together centre the box: 25% + 50% leaves 25% on the right on a tablet, and 5%
 * + 90% leaves 5% elsewhere.
 */
const useStyles = makeStyles(({ colors, isTablet }) => ({
  box: {
    left: isTablet ? '25%' : '5%',
    width: isTablet ? '50%' : '90%',
    paddingVertical: 12,
    justifyContent: 'center',
    elevation: 12,
    boxShadow: `0px 6px 15px ${withAlpha(colors.main.dark, 0.37)}`,
  },
}));

/** A tooltip that is centred on the screen. */
export function CustomTooltip({ children, content }: { children: ReactNode; content: ReactNode }) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  return (
    <Popover
      isCenteredAcross
      color={colors.container.fieldBackground}
      boxStyle={styles.box}
      content={content}
    >
      {children}
    </Popover>
  );
}
