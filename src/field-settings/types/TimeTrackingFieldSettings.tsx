/*
 * Lets the user choose how tracked time is displayed and, for the pill format only, in which
 * color. The chosen format is read back here, so picking another one shows or hides the color
 * control.
 */
import { observer } from 'mobx-react-lite';
import { LogItem } from '@/cells/parts/LogItem';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { TimeTrackingFormat } from '@/model/fields/TimeTrackingFormat';
import { useStores } from '@/stores/useStores';
import { ColorSetting } from '../controls/ColorSetting';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

export const TimeTrackingFieldSettings = observer(function TimeTrackingFieldSettings() {
  const { t } = useTranslation();
  const { timetrackingfield } = useStores().fieldsRegistryStore.fieldsRegistry;
  // A default from the field registry wins over the pill, which steps in when the registry entry,
  // its params or the format is missing. `useSetting` and `OptionSetting` must get the same value,
  // or the color control could follow another format than the one shown as chosen.
  const standard = timetrackingfield?.params?.display_format ?? TimeTrackingFormat.pill;
  const [format] = useSetting('display_format', standard);
  // Colors the samples of all formats, also of those for which the color control is hidden.
  const color = useSettings().color ?? Colors.custom18;
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="time-tracking-format"
        name="display_format"
        standard={standard}
        listTitle={t('field-types.time-tracking.settings.format-modal.title')}
        options={Object.values(TimeTrackingFormat).map((value) => ({
          value,
          label: t(`field-types.time-tracking.settings.format-modal.${value}`),
          sample: <LogItem displayFormat={value} color={color} time="1h 20m" />,
        }))}
      />
      {format === TimeTrackingFormat.pill ? (
        <ColorSetting standard={Colors.custom18} title={t('field-types.time-tracking.settings.color')} />
      ) : null}
      <RequiredSetting />
    </SettingsWrapper>
  );
});
