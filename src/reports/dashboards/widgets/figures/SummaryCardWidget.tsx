import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useTheme } from '@/ui/theme/useTheme';
import { hasWhiteText, readBackgroundColor } from '../../dashboardColors';
import { DashboardContainer } from '../../DashboardContainer';
import type { WidgetProps } from '../../WidgetProps';
import { WidgetTitle } from '../../WidgetTitle';
import { FigureStates } from './FigureStates';
import { FigureText } from './FigureText';
import { FormattedNumberDisplay } from './FormattedNumberDisplay';
import { useFigure } from './useFigure';

const typeSizes = {
  s: { size: 26, lineHeight: 32 },
  m: { size: 46, lineHeight: 55 },
  l: { size: 66, lineHeight: 80 },
} as const;

const alignments: { readonly [alignment: string]: 'left' | 'center' | 'right' | undefined } = {
  left: 'left',
  center: 'center',
  right: 'right',
};

const styles = StyleSheet.create({ typedIn: { flexGrow: 1, justifyContent: 'center' } });

/** A number, calculated or typed in by the author, in large type. */
export const SummaryCardWidget = observer(function SummaryCardWidget({
  widget,
  fieldStructure,
  description,
}: WidgetProps<WidgetOf<'summary-card-widget'>>) {
  const { main } = useTheme().currentTheme.colors;
  const { params, name } = widget;
  const isStatic = params.mode === 'static';
  const figure = useFigure(widget, fieldStructure, !isStatic);

  const hasBackground = params.appearance === 'modern' && !figure.isInvalid;
  const background = hasBackground ? readBackgroundColor(params.background_color) : undefined;
  const isBackgroundDark = background !== undefined && hasWhiteText(background);
  const ownColor = params.appearance === 'classic' ? params.color : null;
  const color = ownColor || (isBackgroundDark ? main.light : main.dark);
  const textAlign = alignments[params.alignment ?? ''];
  const type = typeSizes[params.size ?? 'm'];
  const renderText = (text: string) => (
    <FigureText {...type} style={{ color, textAlign }}>
      {text}
    </FigureText>
  );
  const staticValue = String(params.static_value ?? 0);
  return (
    <DashboardContainer widgetType={widget.widget_type} backgroundColor={background}>
      <WidgetTitle
        title={name}
        description={description}
        isBackgroundDark={isBackgroundDark}
        textAlign={textAlign ?? 'center'}
      />
      {isStatic ? (
        <FormattedNumberDisplay
          value={staticValue}
          customPrecision={staticValue.split('.')[1]?.length ?? 0}
          disabled
          renderText={renderText}
          style={styles.typedIn}
        />
      ) : (
        <FigureStates figure={figure} height={type.lineHeight} isBackgroundDark={isBackgroundDark}>
          {({ current_value: value }) => (
            <FormattedNumberDisplay
              value={value}
              fieldStructure={figure.measuredField}
              name={name}
              onPress={figure.openRecords}
              renderText={renderText}
            />
          )}
        </FigureStates>
      )}
    </DashboardContainer>
  );
});
