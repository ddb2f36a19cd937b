/*
 * Draws what is revealed when an entry is opened. Entries without details give nothing, comments
 * and e-mails give their subject and preview, and field updates are passed on to a component
 * chosen by the type of the field.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { type ActivityHistoryItemModel, FieldAction } from '@/model/records/ActivityHistoryItemModel';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { hasDetails } from './sentences';
import { FIELD } from './values/FIELD';
import type { HistoryValueProps } from './values/HistoryValueProps';

/**
 * The wider type allows a lookup by any string and makes the result possibly undefined, so the
 * compiler insists on the check before a value is drawn.
 */
const fieldValues: Record<string, ComponentType<HistoryValueProps> | undefined> = FIELD;

const useStyles = makeStyles(({ colors }) => ({
  block: { marginTop: 16 },
  text: { fontWeight: '400', color: colors.texts.inputText },
}));

/** The details of an entry: the values of a changed field, or the text of a comment or e-mail. */
export function HistoryFieldsValues({ item }: { item: ActivityHistoryItemModel }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { field_from: field, previous_value, current_value, preview, subject } = item.parameters;
  if (!hasDetails(item)) return null;
  // After the check above, whatever is not a field update is a comment or an e-mail, so no field
  // is needed here.
  if (item.action !== FieldAction.update) {
    return (
      <View style={styles.block}>
        {subject ? (
          <SmallFont style={styles.text}>{`${t('activity-history.email-subject')} ${subject}`}</SmallFont>
        ) : null}
        {preview ? <SmallFont style={styles.text}>{preview}</SmallFont> : null}
      </View>
    );
  }
  // A field type that has no component in FIELD gives undefined, and then not even the block with
  // its margin is drawn. Missing values are passed on as null.
  const Value = fieldValues[field?.field_type ?? ''];
  return field && Value ? (
    <View style={styles.block}>
      <Value
        prevValue={previous_value ?? null}
        currentValue={current_value ?? null}
        fieldLabel={field.label ?? ''}
        fieldParams={field}
      />
    </View>
  ) : null;
}
