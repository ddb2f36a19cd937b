import type { ComponentType } from 'react';
import { Platform, type StyleProp, type TextProps, type TextStyle, View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { useTranslation } from '@/i18n/useTranslation';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FindHighlightWrapper } from '../record-cards/FindHighlightWrapper';

interface Props {
  event: CalendarEventModel;
  Font: ComponentType<TextProps>;
  /** Shows only the first letters of the title, because dots would take the place of some. */
  isNarrow?: boolean;
  style?: StyleProp<TextStyle>;
}

const useStyles = makeStyles(() => ({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', minWidth: 0 },
  title: { flexShrink: 1, minWidth: 0 },
  titleText: { fontWeight: '600' },
  // A long title takes the space of the field's name.
  label: { flexShrink: 1000, minWidth: 0, marginLeft: 6 },
}));

/** React Native Web ignores `ellipsizeMode`. */
const clipped = Platform.select({ web: { textOverflow: 'clip' } as TextStyle });

/** The record's title and the name of the date field, in one line. */
export function EventTitle({ event, Font, isNarrow = false, style }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <View style={styles.title}>
        <FindHighlightWrapper slug="title" recordId={event.recordId}>
          <Font
            numberOfLines={1}
            ellipsizeMode={isNarrow ? 'clip' : 'tail'}
            style={[style, styles.titleText, isNarrow && clipped]}
          >
            {getRecordTitle(event.recordTitle, t('record.default-title'))}
          </Font>
        </FindHighlightWrapper>
      </View>
      {isNarrow ? null : (
        <Font numberOfLines={1} style={[style, styles.label]}>
          {`• ${event.fieldLabel}`}
        </Font>
      )}
    </View>
  );
}
