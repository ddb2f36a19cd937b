/*
 * Edits how a field that records who did something and when is shown: as an avatar, a date or
 * both, with the date relative or written out. Each display format is offered with a live sample,
 * drawn by the same AuditField component that the app's cells provide, from the current member and
 * a made-up time. The date format decides which time the samples use and whether the switch for
 * the time of day appears, so a change there redraws all samples.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { AuditField } from '@/cells/AuditField';
import { getDateFormat } from '@/fields/dates/getDateFormat';
import { getDistanceInDays } from '@/fields/dates/relativeDates';
import { utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { OptionPicker } from '../controls/OptionPicker';
import { SegmentSetting } from '../controls/SegmentSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

const TEXTS = 'field-types.first-created.settings';
/**
 * Thirty days in milliseconds, 2,592,000,000, and not a calendar month.
 */
const MONTH = 30 * 24 * 60 * 60 * 1000;

const { avatar, date, avatarDate } = { avatar: 'avatar', date: 'date', avatarDate: 'avatar_date' };
const formats = [
  { value: avatar, label: 'display-format-avatar' },
  { value: date, label: 'display-format-date' },
  { value: avatarDate, label: 'display-format-avatar-with-date' },
];

/** Older fields have other words for the same formats; cells look for the two parts too. */
function readFormat(format: string | number | null): string | undefined {
  // A missing format becomes the text 'null', which contains neither part and gives undefined, so
  // no option is selected. 'avatar_date' contains both parts and gives avatarDate, and so does any
  // older wording with both words in it.
  const stored = String(format);
  const hasDate = stored.includes(date);
  return stored.includes(avatar) ? (hasDate ? avatarDate : avatar) : hasDate ? date : undefined;
}

/** For the fields "First Created" and "Last Updated", which every table has. */
export const AuditFieldSettings = observer(function AuditFieldSettings() {
  const { t, i18n } = useTranslation();
  const { memberStore, userPreferencesStore } = useStores();
  const settings = useSettings();
  const [format, setFormat] = useSetting('display_format', null);
  // Kept in state so that the moment stays the same for as long as the screen is open. Computed on
  // each render, it would hand the samples a new value every time.
  const [monthAgo] = useState(() => new Date(Date.now() - MONTH).toISOString());
  // A field without a date format counts as relative here, so its samples are a month old and the
  // time switch stays hidden.
  const isStandard = settings.date_format === 'standard';
  const value = { by: memberStore.currentMemberId, on: isStandard ? new Date().toISOString() : monthAgo };

  // The chosen format has to come after the spread settings, or every sample would show the format
  // now in use. Pointer events are off so that a touch is not taken by the cell inside the option.
  const sampleOf = (displayFormat: string) => (
    <View style={{ pointerEvents: 'none' }}>
      <AuditField
        fieldValue={value}
        params={{ ...settings, display_format: displayFormat }}
        previewDays={getDistanceInDays(monthAgo, i18n.language)}
      />
    </View>
  );
  return (
    <SettingsWrapper>
      <OptionPicker
        testID="audit-display-format"
        value={readFormat(format)}
        options={formats.map((option) => ({
          value: option.value,
          label: t(`${TEXTS}.${option.label}`),
          sample: sampleOf(option.value),
        }))}
        onChange={setFormat}
      />
      <Label mb={8}>{t(`${TEXTS}.display-format-date-format`)}</Label>
      <View style={{ marginBottom: 32 }}>
        <SegmentSetting
          testID="display-format-control"
          name="date_format"
          standard={null}
          options={[
            { value: 'days_ago', label: t(`${TEXTS}.display-format-days-ago`) },
            {
              value: 'standard',
              label: getDateFormat(
                utcStringIntoZonedDate(),
                'PP',
                userPreferencesStore.selectedLocale,
                settings.include_time,
              ),
            },
          ]}
        />
      </View>
      {isStandard ? (
        <View testID="include-time-options">
          <Label>{t(`${TEXTS}.options`)}</Label>
          <SwitchSetting name="include_time" label={t('params.include_time')} />
        </View>
      ) : null}
    </SettingsWrapper>
  );
});
