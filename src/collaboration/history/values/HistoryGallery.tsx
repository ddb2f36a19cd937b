/*
 * Draws one update entry for each sample, with the sample's `value` as the previous and its `long`
 * as the current value. The entries are made up in place and go through `HistoryFieldsValues`,
 * which receives the type and the settings as recorded data.
 */
import { View } from 'react-native';
import { SampleWorkspace } from '@/cells/gallery/SampleWorkspace';
import { samples } from '@/cells/parts/samples';
import { FieldAction } from '@/model/records/ActivityHistoryItemModel';
import { Section } from '@/ui/gallery/Section';
import { HistoryFieldsValues } from '../HistoryFieldsValues';

/** How a record's history shows a changed value of each type. */
export function HistoryGallery() {
  // The label drops the ending of the type, so `phonefield` with the format `number_flag_type` is
  // titled `phone number_flag_type`. The index is key and id, so several samples of one type do
  // not clash.
  return (
    <SampleWorkspace>
      <Section title="History values">
        {samples.map(({ type, params, value, long }, index) => (
          <View key={index} testID={`history ${type}`}>
            <HistoryFieldsValues
              item={{
                id: String(index),
                action: FieldAction.update,
                actor_id: '',
                datetime: '',
                parameters: {
                  field_from: {
                    label: `${type.replace(/field$/, '')} ${params?.display_format ?? ''}`,
                    field_type: type,
                    params,
                  },
                  previous_value: value,
                  current_value: long,
                },
              }}
            />
          </View>
        ))}
      </Section>
    </SampleWorkspace>
  );
}
