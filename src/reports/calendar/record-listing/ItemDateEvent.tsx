import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Fields } from '@/cells/Fields';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import type { RecordModel } from '@/model/records/RecordModel';
import { useSpotlight } from '@/report-engine/useSpotlight';
import { Touchable } from '@/ui/buttons/Touchable';
import { EditArrowRightIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { FindHighlightWrapper } from '../../record-cards/FindHighlightWrapper';
import { isDateExist } from '../createCalendarEvents';
import { UpdatedStatus } from './UpdatedStatus';

interface Props {
  record: RecordModel;
  field: FieldModel;
  onPress?: () => void;
  onArrowPress: () => void;
}

const useStyles = makeStyles(({ colors }) => ({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  spotlight: { position: 'absolute', left: 0, top: 4, bottom: 4, width: 4 },
  date: { flex: 1, minWidth: 0 },
  label: { marginBottom: 2, textTransform: 'uppercase', color: colors.texts.gray },
  arrow: { width: 40, height: 40, alignItems: 'flex-end', justifyContent: 'center' },
}));

/** A date of a record, with an arrow that leads to its event. */
export const ItemDateEvent = observer(function ItemDateEvent({
  record,
  field,
  onPress,
  onArrowPress,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { field_type: type, label, params, slug } = field;
  const highlight = useSpotlight().field(record.id, slug);
  const value = record[slug];
  const hasDate = isDateExist(value, type);
  return (
    <View style={styles.line}>
      {highlight ? (
        <View
          testID="spotlight-field-container"
          style={[styles.spotlight, { backgroundColor: highlight.color }]}
        />
      ) : null}
      <Touchable testID="date-event-container" onPress={onPress} style={styles.date}>
        <ExtraSmallFont numberOfLines={1} style={styles.label}>
          {label}
        </ExtraSmallFont>
        {hasDate ? (
          <FindHighlightWrapper slug={slug} recordId={record.id}>
            {traitsOf(type).isAudit ? (
              <UpdatedStatus value={value} />
            ) : (
              <Fields
                type={type}
                slug={slug}
                recordId={record.id}
                fieldValue={value}
                params={params}
                enabled={false}
                editable={false}
              />
            )}
          </FindHighlightWrapper>
        ) : (
          <SmallFont>{t('solutions.calendar-view.no-date-placeholder')}</SmallFont>
        )}
      </Touchable>
      {hasDate ? (
        <Touchable
          testID="date-event-arrow"
          accessibilityLabel={t('accessibility.show-in-calendar')}
          onPress={onArrowPress}
          style={styles.arrow}
        >
          <EditArrowRightIcon size={20} fill={colors.icon.lightGrey} />
        </Touchable>
      ) : null}
    </View>
  );
});
