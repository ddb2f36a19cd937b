import type { ReactNode } from 'react';
import { Popover } from '../sheets/Popover';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { getTooltipContainerStyle } from './getTooltipContainerStyle';

type Props = {
  children: ReactNode;
  hasTooltip?: boolean;
  ToolTipContent?: ReactNode;
  /** The width from which the tooltip's insets are calculated, if it is known. */
  fieldModalWidth?: number | string;
  isAutoContentSize?: boolean;
};

const useStyles = makeStyles(() => ({ box: { padding: 12 } }));

/** Opens a tooltip when its child is pressed. */
export function ToolTipWrapper({
  children,
  hasTooltip = false,
  ToolTipContent,
  fieldModalWidth = 0,
  isAutoContentSize,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  if (!hasTooltip) return children;
  return (
    <Popover
      color={colors.container.fieldBackground}
      isCenteredAcross={!isAutoContentSize}
      boxStyle={[styles.box, getTooltipContainerStyle(fieldModalWidth, colors.main, isAutoContentSize)]}
      content={ToolTipContent}
    >
      {children}
    </Popover>
  );
}
