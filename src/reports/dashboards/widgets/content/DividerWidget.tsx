/*
 * Draws a thin horizontal line in the widget's colour, split around a label if there is one. The
 * label's colour follows the theme, while the line's comes from the widget.
 */
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { WidgetCell } from '../../WidgetCell';
import type { WidgetProps } from '../../WidgetProps';

/**
 * Both lines grow equally, which keeps the label centred. Their minimum width leaves some line
 * visible beside a long label, which shrinks and is cut to one line.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { flexGrow: 1, minWidth: 50, height: 1 },
  label: {
    flexShrink: 1,
    marginHorizontal: 12,
    color: isLightTheme ? colors.texts.darkBlue : colors.main.light,
  },
}));

/** A line across the dashboard, perhaps with a label in its middle. */
export function DividerWidget({ widget }: WidgetProps<WidgetOf<'divider-widget'>>) {
  const styles = useStyles();
  const { color, label } = widget.params;
  // One element is used twice, which React allows. Without a label the two halves meet and look
  // like a single line.
  const line = <View testID="divider-wrapper" style={[styles.line, { backgroundColor: color }]} />;
  return (
    <WidgetCell widgetType={widget.widget_type}>
      <View testID="divider-container" style={styles.row}>
        {line}
        {label ? (
          <SmallFont testID="divider-label" numberOfLines={1} style={styles.label}>
            {label}
          </SmallFont>
        ) : null}
        {line}
      </View>
    </WidgetCell>
  );
}
