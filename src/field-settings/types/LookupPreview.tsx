import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';

const SampleCell = lazy(async () => {
  const [{ Fields }, { samples }] = await Promise.all([
    import('@/cells/Fields'),
    import('@/cells/gallery/samples'),
  ]);
  return {
    default: function SampleCell({ field }: { field: FieldModel }) {
      const sample = samples.find(({ type }) => type === field.field_type);
      const choices = field.params?.choices;
      // A field with choices shows its own first one.
      const value = choices?.[0] ? sampleOfChoice(sample?.value, choices[0].value) : sample?.value;
      return <Fields type={field.field_type} slug={field.slug} fieldValue={value} params={field.params} />;
    },
  };
});

function sampleOfChoice(sample: unknown, choice: string): unknown {
  if (Array.isArray(sample)) return [choice];
  return typeof sample === 'object' && sample !== null ? { ...sample, value: choice } : choice;
}

/** A value of the looked-up field, as records will show it. */
export function LookupPreview({ field }: { field: FieldModel | null }) {
  const { t } = useTranslation();
  return (
    <DisplayFormatBox style={{ justifyContent: 'center', minHeight: 72 }}>
      {field ? (
        <Suspense>
          <View style={{ flexShrink: 1, pointerEvents: 'none' }}>
            <SampleCell field={field} />
          </View>
        </Suspense>
      ) : (
        <TextFormat>{t('field-types.lookup.settings.display-format-default-text')}</TextFormat>
      )}
    </DisplayFormatBox>
  );
}
