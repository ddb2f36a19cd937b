import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { CalendarFieldColor } from '@/model/reports/ReportModel';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { CARD_RADIUS, SpotlightView } from '../../record-cards/SpotlightView';
import { ItemDateEvent } from './ItemDateEvent';

/** A date field of the calendar, with its colour. */
export interface ListedField {
  field: FieldModel;
  color: CalendarFieldColor;
}

interface Props {
  record: RecordModel;
  fields: readonly ListedField[];
  onPress?: (record: RecordModel) => void;
  onShowCalendarEvent: (record: RecordModel, slug: string) => void;
}

const PADDING = 10;
const TITLE_HEIGHT = 40;
const LINE_HEIGHT = 48;
const LEAST_HEIGHT = 88;
const DOT = 12;

/** All records have the same height, so that the list need not measure them. */
export function getItemHeight(fieldCount: number, fontScale: number): number {
  return Math.max(LEAST_HEIGHT, 2 * PADDING + (TITLE_HEIGHT + fieldCount * LINE_HEIGHT) * fontScale);
}

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  box: {
    flex: 1,
    paddingVertical: PADDING,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: CARD_RADIUS,
    borderColor: colors.calendar.eventList.borderColor,
    backgroundColor: colors.calendar.eventList.background,
    boxShadow: isLightTheme ? '0 1px 3px rgba(46, 53, 56, 0.08)' : undefined,
  },
  header: { flexDirection: 'row', alignItems: 'center', flex: TITLE_HEIGHT, paddingHorizontal: 12 },
  date: { flex: LINE_HEIGHT },
  title: { flex: 1, minWidth: 0, marginRight: 12 },
  titleText: { fontWeight: '500' },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', maxWidth: 80, gap: 4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
}));

/** A record with its dates; fills the height of its row. */
export const CalendarRecordItem = observer(function CalendarRecordItem({
  record,
  fields,
  onPress,
  onShowCalendarEvent,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View testID="calendar-record" style={styles.box}>
      <SpotlightView id={record.id} />
      <View style={styles.header}>
        <View style={styles.title}>
          <HighlightWrapper slug="title" recordId={record.id} isCard>
            <MediumFont numberOfLines={2} style={styles.titleText}>
              {getRecordTitle(record.title, t('record.default-title'))}
            </MediumFont>
          </HighlightWrapper>
        </View>
        <View style={styles.dots}>
          {fields.map(({ field, color }) => (
            <View key={field.slug} style={[styles.dot, { backgroundColor: color.background }]} />
          ))}
        </View>
      </View>
      {fields.map(({ field }) => (
        <View key={field.slug} style={styles.date}>
          <ItemDateEvent
            record={record}
            field={field}
            onPress={onPress && (() => onPress(record))}
            onArrowPress={() => onShowCalendarEvent(record, field.slug)}
          />
        </View>
      ))}
    </View>
  );
});
