/*
 * Shows an icon that can open an explanation through `ToolTipWrapper`. One translation key
 * supplies both the tooltip's text and the name given to the icon, so the two stay the same. The
 * row and the text of the tooltip are exported components, so other tooltips can share their
 * layout.
 */
import { type ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { InfoCircle } from '../icons/icons';
import { namedDrawing } from '../icons/namedDrawing';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { ToolTipWrapper } from './ToolTipWrapper';

/**
 * `flexShrink` lets a long text wrap within the row instead of running past its edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  text: { flexShrink: 1, marginLeft: 8, color: colors.texts.regular },
}));

/**
 * `style` is taken out of the props and merged after the row's own, so a caller can adjust the
 * layout without losing it.
 */
export function TooltipContainer({ style, ...props }: ViewProps) {
  const styles = useStyles();
  return <View {...props} style={[styles.row, style]} />;
}

export function TooltipText({ style, ...props }: ComponentProps<typeof SmallFont>) {
  const styles = useStyles();
  return <SmallFont {...props} style={[styles.text, style]} />;
}

type Props = {
  /**
   * If false, `ToolTipWrapper` returns just the icon, without a popover around it.
   */
  shouldShowToolTip?: boolean;
  /**
   * Sizes the field's icon only; the one inside the tooltip stays at 16.
   */
  infoIconSize?: number;
  /** A translation key. */
  tooltipText?: string;
  /**
   * Like the size, this leaves the tooltip's inner icon alone, which uses the theme's primary
   * colour.
   */
  infoIconColor?: string;
};

/** The red error icon of a field whose settings are invalid. */
export function TooltipErrorInfo({
  shouldShowToolTip = false,
  infoIconSize = 16,
  tooltipText = 'validation-errors.configuration-error',
  infoIconColor = Colors.bRed,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  // `isAutoContentSize` makes the wrapper skip its inset calculation and the centring across the
  // screen, so no `fieldModalWidth` has to be passed.
  return (
    <ToolTipWrapper
      hasTooltip={shouldShowToolTip}
      isAutoContentSize
      ToolTipContent={
        <TooltipContainer>
          <InfoCircle size={16} fill={colors.main.primary} />
          <TooltipText>{t(tooltipText)}</TooltipText>
        </TooltipContainer>
      }
    >
      <View testID="tooltip-container" {...namedDrawing(t(tooltipText))}>
        <InfoCircle size={infoIconSize} fill={infoIconColor} />
      </View>
    </ToolTipWrapper>
  );
}
