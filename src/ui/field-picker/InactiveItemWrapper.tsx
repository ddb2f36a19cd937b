/*
 * Puts a row inside a tooltip whose content is an info icon and the given description, and hands
 * the decision whether there is a tooltip to the wrapper.
 */
import type { ReactElement } from 'react';
import { TooltipContainer, TooltipText } from '../feedback/TooltipErrorInfo';
import { ToolTipWrapper } from '../feedback/ToolTipWrapper';
import { InfoCircle } from '../icons/icons';
import { useTheme } from '../theme/useTheme';

type Props = {
  hasTooltip: boolean;
  description: string;
  /**
   * `FieldPicker` passes the width measured by its list's `onLayout`, which follows the list when
   * its size changes.
   */
  modalWidth?: number | string;
  children: ReactElement;
};

/** Explains, when pressed, why a row is disabled. */
export function InactiveItemWrapper({ hasTooltip, description, modalWidth, children }: Props) {
  const { colors } = useTheme().currentTheme;
  return (
    <ToolTipWrapper
      hasTooltip={hasTooltip}
      fieldModalWidth={modalWidth}
      ToolTipContent={
        <TooltipContainer>
          <InfoCircle size={16} fill={colors.main.primary} />
          <TooltipText>{description}</TooltipText>
        </TooltipContainer>
      }
    >
      {children}
    </ToolTipWrapper>
  );
}
