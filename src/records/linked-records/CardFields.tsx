/*
 * Renders the chosen fields of a linked record in one of several forms, from a single line of text
 * to labelled cells. The text forms get their strings from getCardText, the others draw read-only
 * cells, and both take their values from the same lookup with its fallback. After rendering, an
 * effect passes these values to loadLinksOf.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { View } from 'react-native';
import { Fields } from '@/cells/Fields';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import type { RecordModel } from '@/model/records/RecordModel';
import { getFieldValue } from '@/model/reports/filterFields';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { getCardText } from './getCardText';
import { loadLinksOf } from './loadLinksOf';

type Props = { record: RecordModel; fields: readonly FieldModel[]; variant: LinkedRecordDisplayFormat };

const { compact, expanded, simplified, standard } = LinkedRecordDisplayFormat;

/**
 * Cells do not shrink, so in a row that is too long the last ones are cut off instead of all being
 * squeezed; one cell alone can be at most as wide as the row.
 */
const useStyles = makeStyles(({ colors }) => ({
  line: { fontWeight: '400', color: colors.texts.labelGray },
  column: { gap: 6 },
  row: { flexDirection: 'row', gap: 16, overflow: 'hidden' },
  indented: { gap: 10, paddingLeft: 28 },
  label: { marginBottom: 4, color: colors.texts.mediumGray },
  cell: { flexShrink: 0, maxWidth: '100%' },
  cellInRow: { minHeight: 60 },
}));

/** The values on a linked record's card, besides its title. */
export const CardFields = observer(function CardFields({ record, fields, variant }: Props) {
  const styles = useStyles();
  const stores = useStores();
  const structure = stores.applicationListStore.findApplication(record.application_id)?.structure ?? [];

  // Only undefined leads to the fetched record; null or an empty text counts as a known value. If
  // that record is not there either, the result stays undefined.
  const getValue = ({ slug }: FieldModel) => {
    const value = getFieldValue(slug, structure, record);
    // Records from lists are incomplete; those fetched individually have all values.
    const whole = value === undefined ? stores.recordStore.bulkRecords.get(record.id) : undefined;
    return whole ? getFieldValue(slug, structure, whole) : value;
  };
  // Without a dependency list this runs after each render, so values that appear later are passed
  // on as well. loadLinksOf is therefore called repeatedly with the same values. It takes a list
  // of records' values, here just one, keyed by field slug.
  useEffect(() => {
    const values = Object.fromEntries(fields.map((field) => [field.slug, getValue(field)]));
    loadLinksOf([values], fields, record.application_id);
  });
  const getText = (field: FieldModel) => getCardText(field, getValue(field), record, stores);

  // The texts of all fields share one line, such as "Open • 12", and are cut off at its end.
  if (variant === compact || variant === simplified) {
    return (
      <SmallFont numberOfLines={1} style={styles.line}>
        {fields.map(getText).join(' • ')}
      </SmallFont>
    );
  }
  // Any variant other than the four named ones gets one line of text per field, without labels.
  if (variant !== standard && variant !== expanded) {
    return (
      <View style={styles.column}>
        {fields.map((field) => (
          <SmallFont key={field.slug} numberOfLines={1} style={styles.line}>
            {getText(field)}
          </SmallFont>
        ))}
      </View>
    );
  }
  // Only standard and expanded get here. Standard places the cells side by side with a minimum
  // height, expanded stacks them with an indentation.
  return (
    <View style={variant === standard ? styles.row : styles.indented}>
      {fields.map((field) => (
        <View key={field.slug} style={[styles.cell, variant === standard && styles.cellInRow]}>
          <ExtraSmallFont numberOfLines={1} style={styles.label}>
            {field.label}
          </ExtraSmallFont>
          <Fields
            // A nested text field has a type of its own, without a cell.
            type={field.field_type === FieldType.textnested ? FieldType.textfield : field.field_type}
            fieldValue={getValue(field)}
            params={field.params}
            slug={field.slug}
            recordId={record.id}
            editable={false}
            EmptyViewComponent={<SmallFont style={styles.line}>—</SmallFont>}
          />
        </View>
      ))}
    </View>
  );
});
