/*
 * Shows what a looked-up field will look like, using made-up values in place of a record.
 * LookupPreview picks the renderer: a picture or text for the types listed in pictures, the real
 * cell for the others, and a default text without a field. For the real cell, SampleCell builds a
 * value from the shared samples, from ownValues or from the first choice of the field, and hands
 * it to Fields. The cell code is loaded on demand, so the preview sits inside a Suspense.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkedStandardDisplay } from '@/cells/parts/LinkedStandardDisplay';
import { typesWithChoices } from '@/fields/choices';
import type { Translate } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { LinkedRecordDisplayFormat } from '@/model/fields/LinkedRecordDisplayFormat';
import { useStores } from '@/stores/useStores';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { SampleTable } from '../sub-items/SampleTable';
import { LinkedRecordPicture } from './pictures';
import { SampleTags } from './SampleTags';

const FULL_NAME = 'field-types.full-name.settings';
/**
 * Thirty days in milliseconds, 2,592,000,000; the created and updated samples are dated this far
 * back from now.
 */
const MONTH = 30 * 24 * 60 * 60 * 1000;
const styles = StyleSheet.create({
  sample: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 8, pointerEvents: 'none' },
});

/**
 * Stands in for a field that has no choices yet, so that its cell still has something to draw.
 */
const sampleChoice = { value: 'label', label: 'label' };

/** Values that depend on the member, or that need more parts than the sample has. */
const ownValues: Partial<
  Record<FieldType, (memberId: string, params: FieldParamsModel | undefined, t: Translate) => unknown>
> = {
  userfield: (id) => [id],
  firstcreatedfield: (by) => ({ by, on: new Date(Date.now() - MONTH).toISOString() }),
  lastupdatedfield: (by) => ({ by, on: new Date(Date.now() - MONTH).toISOString() }),
  duedatefield: () => ({
    to_date: { date: new Date().toISOString(), include_time: false },
    status_is_completed: true,
  }),
  // The total is higher than the number of listed votes; the one listed belongs to the current
  // member.
  votefield: (id) => ({ total_votes: 4, votes: [{ user_id: id }] }),
  // The title is the value of the first stored choice, and undefined if the field has none.
  fullnamefield: (_id, params, t) => ({
    title: params?.choices?.[0]?.value,
    first_name: t(`${FULL_NAME}.display-format-first-name`),
    middle_name: t(`${FULL_NAME}.display-format-middle-name`),
    last_name: t(`${FULL_NAME}.display-format-last-name`),
  }),
};

/**
 * Both modules load together at the first render of a cell. lazy needs a default export, hence the
 * object returned below. It is called at module level because a new lazy component in each render
 * would lose its state and load again.
 */
const SampleCell = lazy(async () => {
  const [{ Fields }, { samples }] = await Promise.all([
    import('@/cells/Fields'),
    import('@/cells/parts/samples'),
  ]);
  return {
    default: observer(function SampleCell({ field }: { field: FieldModel }) {
      const { t } = useTranslation();
      const { currentMemberId } = useStores().memberStore;
      const { field_type: type, slug } = field;
      const sample = samples.find((candidate) => candidate.type === type);
      const hasChoices = typesWithChoices.includes(type);
      // A field with choices shows its own first one.
      const choices = field.params?.choices?.length ? field.params.choices : [sampleChoice];
      // A type with choices ignores ownValues. For the others, ownValues goes first, and the
      // shared sample steps in when it gives null or undefined. The list of choices has at least
      // one entry here, since an empty one was replaced above.
      const value = hasChoices
        ? sampleOfChoice(sample?.value, choices[0]!.value)
        : (ownValues[type]?.(currentMemberId, field.params, t) ?? sample?.value);
      const params = hasChoices ? { ...field.params, choices } : field.params;
      return <Fields type={type} slug={slug} fieldValue={value} params={params} />;
    }),
  };
});

/**
 * Puts the choice into the shape of the sample. For the choice 'a', a list becomes ['a'], an
 * object keeps its other parts and gets the value 'a', and a text or a missing sample becomes
 * plain 'a'.
 */
function sampleOfChoice(sample: unknown, choice: string): unknown {
  if (Array.isArray(sample)) return [choice];
  return typeof sample === 'object' && sample !== null ? { ...sample, value: choice } : choice;
}

function SampleLinkedRecord({ field }: { field: FieldModel }) {
  const { t } = useTranslation();
  // Without a stored format the picture is the compact one, the same standard that the settings of
  // linked records use.
  const format = field.params?.display_format;
  return format === LinkedRecordDisplayFormat.standard ? (
    <LinkedStandardDisplay title={t('linked-record.sample')} />
  ) : (
    <LinkedRecordPicture format={format ?? LinkedRecordDisplayFormat.compact} />
  );
}

/**
 * Makes a component for a fixed key, as the hook for translations has to run inside one. Call it
 * at module level: a component created during a render would be a new type each time and be
 * mounted anew.
 */
const textOf = (key: string) =>
  function SampleText() {
    const { t } = useTranslation();
    return <TextFormat>{t(key)}</TextFormat>;
  };
const SingleLine = textOf('field-types.text.settings.display-format');
const NoSample = textOf('field-types.lookup.settings.display-format-default-text');

/** Instead of a cell, for texts, and for values that refer to records or tags, or are calculated from others. */
const pictures: Partial<Record<FieldType, ComponentType<{ field: FieldModel }>>> = {
  recordtitlefield: SingleLine,
  textfield: SingleLine,
  textareafield: textOf('field-types.textArea.settings.display-format'),
  linkedrecordfield: SampleLinkedRecord,
  tagsfield: SampleTags,
  subitemsfield: SampleTable,
  formulafield: NoSample,
  rollupfield: NoSample,
  lookupfield: NoSample,
};

/** A value of the looked-up field, as records will show it. */
export function LookupPreview({ field }: { field: FieldModel | null }) {
  // Types missing from pictures fall through to the real cell, so a new type needs an entry there
  // only if its cell can't be drawn from a sample.
  const Sample = field ? (pictures[field.field_type] ?? SampleCell) : NoSample;
  return (
    <DisplayFormatBox style={{ justifyContent: 'center', minHeight: 72 }}>
      <Suspense>
        <View style={styles.sample}>{field ? <Sample field={field} /> : <NoSample />}</View>
      </Suspense>
    </DisplayFormatBox>
  );
}
