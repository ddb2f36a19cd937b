/*
 * Offers the display formats for a range of dates, each with a sample made from one invented
 * range, and the switch for a required field. The range is created once, formatted for the
 * member's locale and then shown as plain text, or as a coloured pill for the pill format.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { PillDateFormatView } from '@/cells/parts/PillDateFormatView';
import { DateDisplayFormatWithPill } from '@/fields/dates/dateDisplayFormats';
import { getDateDisplayFormatsWithPill } from '@/fields/dates/getDateDisplayFormats';
import { useStores } from '@/stores/useStores';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { TextFormat } from '../controls/DisplayFormatBox';
import { OptionSetting } from '../controls/OptionSetting';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';

const DAY = 24 * 60 * 60 * 1000;

/** A range that began a year ago and goes on for another month. */
function createSampleRange() {
  // Read once for both ends, so the range is exactly 400 days long: 365 behind and 35 ahead. It
  // therefore always contains the present moment.
  const now = Date.now();
  return {
    dateFrom: new Date(now - 365 * DAY).toISOString(),
    dateTo: new Date(now + 35 * DAY).toISOString(),
  };
}

export const DateRangeFieldSettings = observer(function DateRangeFieldSettings() {
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { fieldsRegistryStore, userPreferencesStore } = useStores();
  // The function itself is passed, not its result, so it runs only for the first render. The
  // samples then keep the same dates while the screen is open.
  const [range] = useState(createSampleRange);
  // The pill receives the formatted value and the raw dates as well, so both have to come from the
  // same range.
  const formats = getDateDisplayFormatsWithPill({ ...range, locale: userPreferencesStore.selectedLocale });
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="date-range-display-format"
        name="display_format"
        standard={fieldsRegistryStore.fieldsRegistry.daterangefield?.params?.display_format ?? 'standard'}
        options={formats.map(({ slug, title, value }) => ({
          value: slug,
          label: title,
          sample:
            slug === DateDisplayFormatWithPill.pill ? (
              <View style={{ width: '100%', maxWidth: 275 }}>
                <PillDateFormatView
                  value={value}
                  dateFrom={{ date: range.dateFrom, include_time: false }}
                  dateTo={{ date: range.dateTo, include_time: false }}
                  mainColor={adaptiveSolutionColor}
                />
              </View>
            ) : (
              <TextFormat>{value}</TextFormat>
            ),
        }))}
      />
      <RequiredSetting />
    </SettingsWrapper>
  );
});
