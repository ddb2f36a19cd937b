import { recordIdDisplayFormat } from '@/cells/RecordIdField';
import { getRecordIdFormat } from '@/fields/configs/RecordIdFieldConfig';
import { DisplayFormatBox, TextFormat } from '../controls/DisplayFormatBox';
import { LabelSettings } from '../controls/LabelSettings';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSettings } from '../controls/useSettings';

export function RecordIdSettings() {
  const { include_labels: isIncludeLabels, prefix, suffix } = useSettings();
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <TextFormat>
          {getRecordIdFormat({ prefix, recordId: recordIdDisplayFormat, suffix, isIncludeLabels })}
        </TextFormat>
      </DisplayFormatBox>
      <LabelSettings isStrict isLimited />
    </SettingsWrapper>
  );
}
