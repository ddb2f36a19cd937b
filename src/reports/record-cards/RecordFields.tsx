import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Fields } from '@/cells/Fields';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { getFieldValue } from '@/model/reports/filterFields';
import { HighlightWrapper } from '@/report-engine/HighlightWrapper';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { getRecordTitle } from '@/ui/records/getRecordTitle';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import { TITLE_SLUG } from '../grid/gridGeometry';
import { cardPadding, FIELD_GAP, FIELD_HEIGHT, TITLE_HEIGHT } from './cardGeometry';
import { FindHighlightWrapper } from './FindHighlightWrapper';

interface Props {
  record: RecordModel;
  /** Highlights as on boards. */
  isKanban?: boolean;
}

/** How far the background of a highlighted value extends beyond it. */
const REACH = 8;

const useStyles = makeStyles(({ colors }) => ({
  title: { fontWeight: '500' },
  field: { overflow: 'hidden', marginHorizontal: -REACH, paddingHorizontal: REACH },
  labelLine: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 },
  label: { flexShrink: 1, marginLeft: 4, textTransform: 'uppercase', color: colors.texts.gray },
}));

/** What a card shows of a record: its title and the report's visible fields, each with its label. */
export const RecordFields = observer(function RecordFields({ record, isKanban }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { applicationListStore } = useStores();
  const { applicationId, reportId } = useSolutionIdContext();
  const fontScale = useFontScale();
  const fields = applicationListStore.visibleItems(applicationId, reportId);
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  return (
    <View style={cardPadding}>
      {fields.map((field, index) => {
        const isTitle = field.slug === TITLE_SLUG;
        const height = (isTitle ? TITLE_HEIGHT : FIELD_HEIGHT) * fontScale;
        const marginTop = index > 0 ? FIELD_GAP * fontScale : 0;
        return (
          <View key={field.slug} style={[styles.field, { height, marginTop }]}>
            {isTitle ? (
              <FindHighlightWrapper slug={TITLE_SLUG} recordId={record.id}>
                <MediumFont numberOfLines={1} style={styles.title}>
                  {getRecordTitle(record.title, t('record.default-title'))}
                </MediumFont>
              </FindHighlightWrapper>
            ) : (
              <RecordField field={field} structure={structure} record={record} isKanban={isKanban} />
            )}
          </View>
        );
      })}
    </View>
  );
});

interface FieldProps extends Props {
  field: FieldModel;
  /** All fields of the table: of a part, the whole field may not be visible. */
  structure: readonly FieldModel[];
}

const RecordField = observer(function RecordField({ field, structure, record, isKanban }: FieldProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { findRecordStore } = useStores();
  const { reportId } = useSolutionIdContext();
  const { field_type: type, label, params, slug } = field;
  const labelLine = (
    <View testID="kanban-card-field" style={styles.labelLine}>
      <FieldIcon fieldType={type} width={10} height={10} primaryColor={colors.icon.lightGrey} />
      <ExtraSmallFont numberOfLines={1} style={styles.label}>
        {label}
      </ExtraSmallFont>
    </View>
  );
  const value = (
    <Fields
      type={type}
      slug={slug}
      recordId={record.id}
      fieldValue={getFieldValue(slug, structure, record) ?? ''}
      params={params}
      enabled={false}
      editable={false}
      numberOfLines={1}
    />
  );
  const highlight = (content: ReactNode) => (
    <HighlightWrapper slug={slug} recordId={record.id} isKanban={isKanban} isCard={!isKanban}>
      {content}
    </HighlightWrapper>
  );
  // A search marks only the value; a highlighting rule marks the whole field.
  return findRecordStore.getIsFindOpened(reportId) ? (
    <>
      {labelLine}
      {highlight(value)}
    </>
  ) : (
    highlight(
      <>
        {labelLine}
        {value}
      </>,
    )
  );
});
