import type { ReactNode } from 'react';
import { View } from 'react-native';
import { WIDGET_TYPE } from '@/model/reports/WidgetTypes';
import { makeStyles } from '@/ui/theme/makeStyles';
import type { Theme } from '@/ui/theme/Theme';
import { useTheme } from '@/ui/theme/useTheme';
import { CONTAINER_HORIZONTAL_PADDING } from './dashboardSizes';
import { WidgetCell } from './WidgetCell';

interface Props {
  widgetType: string;
  backgroundColor?: string;
  children: ReactNode;
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  frame: {
    flexGrow: 1,
    paddingTop: 10,
    paddingHorizontal: CONTAINER_HORIZONTAL_PADDING,
    paddingBottom: 12,
    overflow: 'hidden',
    borderRadius: 12,
    borderWidth: isLightTheme ? 1 : 0,
    borderColor: colors.border.dashboardContainer,
  },
}));

/** Frames are white in the dark theme too, because charts, documents and embedded pages are. */
export function getContainerBackgroundColor(
  widgetType: string,
  { colors, isLightTheme }: Theme,
  backgroundColor?: string,
): string {
  if (backgroundColor) return backgroundColor;
  const isDark = !isLightTheme && widgetType === WIDGET_TYPE.listViewWidget;
  return isDark ? colors.materialColorPalette.colorSurface : colors.main.light;
}

/** The frame of a widget. */
export function DashboardContainer({ widgetType, backgroundColor, children }: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const color = getContainerBackgroundColor(widgetType, currentTheme, backgroundColor);
  return (
    <WidgetCell widgetType={widgetType}>
      <View style={[styles.frame, { backgroundColor: color }]}>{children}</View>
    </WidgetCell>
  );
}
