/*
 * Draws a calculated figure and, below it, its change since an earlier period. useFigure supplies
 * the values, the measured field and the press handler; FigureStates deals with waiting and
 * failure and calls the render function once there is a value. Change then works out the
 * difference, which decides the icon, the colour and the closing sentence.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { icon, line } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import type { WidgetProps } from '../../WidgetProps';
import { canCompare, getComparisonDescription, getDifference, getDifferenceColor } from './comparison';
import { FigureStates } from './FigureStates';
import { FigureText } from './FigureText';
import type { FigureValue } from './formatFigure';
import { FormattedNumberDisplay } from './FormattedNumberDisplay';
import type { TimeFrame } from './timeFrames';
import { useFigure } from './useFigure';

const RiseIcon = icon('RiseIcon', line('M4 17l6-6 4 4 6-7M15 8h5v5'), 18);
const FallIcon = icon('FallIcon', line('M4 7l6 6 4-4 6 7M15 16h5v-5'), 18);

/**
 * No change has no direction, so zero gets no icon. Otherwise the sign picks the arrow, which has
 * the same colour as the numbers beside it.
 */
function getDifferenceIcon(difference: number) {
  if (difference === 0) return null;
  const color = getDifferenceColor(difference);
  return difference > 0 ? <RiseIcon fill={color} /> : <FallIcon fill={color} />;
}

/**
 * The figure is aligned by textAlign and the row below it by justifyContent. Both must follow the
 * same tablet switch, or the two lines no longer stand under each other.
 */
const useStyles = makeStyles(({ colors, isTablet }) => ({
  figure: { textAlign: isTablet ? 'center' : 'left' },
  change: {
    flexDirection: 'row',
    // Rather two lines than a number without its end.
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: isTablet ? 'center' : 'flex-start',
  },
  number: { flexShrink: 1, marginHorizontal: 1 },
  sentence: { flexShrink: 1, marginHorizontal: 4, color: colors.texts.disabledText },
  grey: { color: colors.texts.disabledText },
}));

/** A calculated number, and how it has changed since an earlier period. */
export const ComparisonWidget = observer(function ComparisonWidget({
  widget,
  fieldStructure,
}: WidgetProps<WidgetOf<'comparison-widget'>>) {
  const styles = useStyles();
  const figure = useFigure(widget, fieldStructure);
  const { measuredField, openRecords } = figure;
  // The time frame may be missing or have no date field. The change is then left out, even if a
  // previous value has arrived, since there is no period to compare with.
  const { function_type: functionType, time_frame: timeFrame } = widget.params;
  return (
    <FigureStates figure={figure} height={46}>
      {({ current_value: current, previous_value: previous }) => (
        <>
          <FormattedNumberDisplay
            value={current}
            fieldStructure={measuredField}
            name={widget.name}
            onPress={openRecords}
            renderText={(text) => <FigureText style={styles.figure}>{text}</FigureText>}
          />
          {timeFrame?.date_field && canCompare(functionType, current, previous) ? (
            <Change
              current={current ?? 0}
              previous={previous ?? 0}
              field={measuredField}
              timeFrame={timeFrame}
            />
          ) : null}
        </>
      )}
    </FigureStates>
  );
});

interface ChangeProps {
  /**
   * Null results arrive as 0, because the widget replaces them before it renders Change: from null
   * to 5 is treated as from 0 to 5.
   */
  current: FigureValue;
  previous: FigureValue;
  /**
   * Gives the difference the format of the figure above; it may be undefined.
   */
  field: FieldModel | undefined;
  timeFrame: TimeFrame;
}

/**
 * Renders one row: icon, difference, bullet, percentage and sentence. The row may wrap, so the
 * parts are separate children and not one text.
 */
function Change({ current, previous, field, timeFrame }: ChangeProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // The difference is in the unit of the measured field and is shown with that field. The
  // percentage has no such unit, so it is passed without the field and with a precision of 0.
  const { difference, percentageDifference } = getDifference(current, previous);
  const color = getDifferenceColor(difference);
  // Shared by both numbers and the bullet, so that they look alike. Grey comes first in the style
  // list, and the colour of the difference overrides it when there is one.
  const renderText = (text: string) => (
    <MediumFont numberOfLines={1} style={[styles.grey, color ? { color } : undefined]}>
      {text}
    </MediumFont>
  );
  // Both numbers are disabled, so a press on them does nothing; the records open from the main
  // figure.
  return (
    <View style={styles.change} testID="figure-change">
      {getDifferenceIcon(difference)}
      <FormattedNumberDisplay
        value={difference}
        fieldStructure={field}
        disabled
        renderText={renderText}
        style={styles.number}
      />
      {renderText('•')}
      <FormattedNumberDisplay
        value={percentageDifference}
        customPrecision={0}
        disabled
        renderText={renderText}
        style={styles.number}
      />
      <MediumFont style={styles.sentence}>
        {getComparisonDescription({ time_frame: timeFrame }, difference, t)}
      </MediumFont>
    </View>
  );
}
