import type { ComponentType } from 'react';
import { type StyleProp, type TextProps, type TextStyle, View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { useTranslation } from '@/i18n/useTranslation';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FindHighlightWrapper } from '../record-cards/FindHighlightWrapper';

interface Props {
  event: CalendarEventModel;
  Font: ComponentType<TextProps>;
  style?: StyleProp<TextStyle>;
}

const useStyles = makeStyles(() => ({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', minWidth: 0 },
  title: { flexShrink: 1, minWidth: 0 },
  titleText: { fontWeight: '600' },
  // A long title takes the space of the field's name.
  label: { flexShrink: 1000, minWidth: 0, marginLeft: 6 },
}));

/** The record's title and the name of the date field, in one line. */
export function EventTitle({ event, Font, style }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <View style={styles.title}>
        <FindHighlightWrapper slug="title" recordId={event.recordId}>
          <Font numberOfLines={1} style={[style, styles.titleText]}>
            {getRecordTitle(event.recordTitle, t('record.default-title'))}
          </Font>
        </FindHighlightWrapper>
      </View>
      <Font numberOfLines={1} style={[style, styles.label]}>
        {`• ${event.fieldLabel}`}
      </Font>
    </View>
  );
}
