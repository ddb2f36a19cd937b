import { observer } from 'mobx-react-lite';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import { WIDGET_TYPE } from '@/model/reports/WidgetTypes';
import { ErrorBoundary } from '@/platform/ErrorBoundary';
import type { ErrorFallbackProps } from '@/platform/errorReports.types';
import { getTextColorOn, isWhiteColor } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';
import { readBackgroundColor } from './dashboardColors';
import { DashboardContainer } from './DashboardContainer';
import { useFieldStructure } from './useFieldStructure';
import { WidgetFailure } from './WidgetFailure';
import { CUSTOM_BACKGROUND_WIDGETS, CUSTOM_CONTAINER_WIDGETS, CUSTOM_TITLE_WIDGETS } from './widgetLayouts';
import { getWidgetComponent } from './widgets';
import { WidgetTitle } from './WidgetTitle';

function getCustomBackgroundColor({ params, widget_type: type }: WidgetModel): string | undefined {
  return CUSTOM_BACKGROUND_WIDGETS.includes(type) ? readBackgroundColor(params.color) : undefined;
}

/** One widget of a dashboard, in the frame and with the title that its type has. */
export const Widget = observer(function Widget({ widget }: { widget: WidgetModel }) {
  const { name = '', params, widget_type: type } = widget;
  const { isLightTheme } = useTheme().currentTheme;
  const fieldStructure = useFieldStructure(params.application, params.field_slug);
  const Component = getWidgetComponent(widget);
  if (!Component) return null;

  const backgroundColor = getCustomBackgroundColor(widget);
  const isBackgroundDark = backgroundColor
    ? isWhiteColor(getTextColorOn(backgroundColor))
    : type === WIDGET_TYPE.listViewWidget && !isLightTheme;
  const description = widget.show_description ? widget.description_doc : undefined;
  const hasOwnFrame = CUSTOM_CONTAINER_WIDGETS.includes(type);
  const Failure = isBackgroundDark ? LightFailure : DarkFailure;
  const content = (
    <ErrorBoundary Fallback={hasOwnFrame ? FramedFailure : Failure}>
      <Component
        widget={widget}
        fieldStructure={fieldStructure}
        description={description}
        isBackgroundDark={isBackgroundDark}
      />
    </ErrorBoundary>
  );
  if (hasOwnFrame) return content;
  const hasTitle = Boolean(widget.show_name) && !CUSTOM_TITLE_WIDGETS.includes(type);
  return (
    <DashboardContainer widgetType={type} backgroundColor={backgroundColor}>
      {hasTitle ? (
        <WidgetTitle title={name} description={description} isBackgroundDark={isBackgroundDark} />
      ) : null}
      {content}
    </DashboardContainer>
  );
});

function DarkFailure({ resetError }: ErrorFallbackProps) {
  return <WidgetFailure onRetry={resetError} />;
}

function LightFailure({ resetError }: ErrorFallbackProps) {
  return <WidgetFailure onRetry={resetError} isBackgroundDark />;
}

/** For widgets with a frame of their own, which has failed with them. */
function FramedFailure({ resetError }: ErrorFallbackProps) {
  return (
    <DashboardContainer widgetType={WIDGET_TYPE.summaryCardWidget}>
      <WidgetFailure onRetry={resetError} />
    </DashboardContainer>
  );
}
