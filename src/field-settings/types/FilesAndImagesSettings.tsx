/*
 * Shows sample files in a centred format box above the setting that makes a files field required,
 * with no state of its own.
 */
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { SampleFiles } from './pictures';

export function FilesAndImagesSettings() {
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center', gap: 6 }}>
        <SampleFiles />
      </DisplayFormatBox>
      <RequiredSetting />
    </SettingsWrapper>
  );
}
