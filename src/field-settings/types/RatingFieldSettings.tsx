import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { formatsList } from '@/cells/parts/ratingFormats';
import { RatingItems } from '@/cells/parts/RatingItems';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { RatingDisplayFormat } from '@/model/fields/RatingDisplayFormat';
import { Switch } from '@/ui/inputs/Switch';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { ColorSetting } from '../controls/ColorSetting';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { TextSetting } from '../controls/TextSetting';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

const SCALE = 5;
const LOWEST = 'low';
const HIGHEST = 'high';
const FILLED = 2;
const MAX_LENGTH = 25;
const scales = Array.from({ length: 10 }, (_, index) => ({ value: index + 1, label: String(index + 1) }));

export const RatingFieldSettings = observer(function RatingFieldSettings() {
  const { t } = useTranslation();
  const [hasLabels, setHasLabels] = useSetting('include_labels', false);
  // A stored field with labels may lack one of them: then its records show none.
  const [hadLabels] = useState(hasLabels);
  const settings = useSettings();
  const { display_format: format = RatingDisplayFormat.star, scale = SCALE } = settings;
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const color = (settings.color ?? Colors.bYellow) || adaptiveSolutionColor;
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="rating-format"
        name="display_format"
        standard={RatingDisplayFormat.star}
        listTitle={t('field-types.rating.settings.format-modal-title')}
        preview={
          <View style={{ pointerEvents: 'none' }}>
            <RatingItems
              scale={scale}
              fieldValue={FILLED}
              displayFormat={format}
              color={color}
              labels={{
                includeLabels: hasLabels,
                labelLowest: settings.rating_lowest ?? LOWEST,
                labelHighest: settings.rating_highest ?? HIGHEST,
              }}
            />
          </View>
        }
        options={formatsList.map(({ format: value, title }) => ({
          value,
          label: title,
          sample: (
            <View style={{ pointerEvents: 'none' }}>
              <RatingItems scale={SCALE} fieldValue={FILLED} displayFormat={value} color={color} />
            </View>
          ),
        }))}
      />
      <OptionSetting
        testID="rating-scale"
        name="scale"
        standard={SCALE}
        title={t('field-types.rating.settings.scale')}
        listTitle={t('field-types.rating.settings.scale-modal-title')}
        options={scales}
      />
      <ColorSetting standard={Colors.bYellow} title={t('field-types.rating.settings.color')} />
      <Switch
        label={t('field-types.rating.settings.labels.label')}
        value={hasLabels}
        onChange={(isOn) => {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setHasLabels(isOn);
        }}
      />
      {hasLabels ? (
        <>
          <TextSetting
            name="rating_lowest"
            standard={hadLabels ? '' : LOWEST}
            title={t('field-types.rating.settings.labels.lowest-label')}
            placeholder={t('field-types.number.settings.placeholder')}
            maxLength={MAX_LENGTH}
          />
          <TextSetting
            name="rating_highest"
            standard={hadLabels ? '' : HIGHEST}
            title={t('field-types.rating.settings.labels.highest-label')}
            placeholder={t('field-types.text.defaults.placeholder')}
            maxLength={MAX_LENGTH}
          />
        </>
      ) : null}
      <Label mt={12}>{t('field-types.text.settings.options')}</Label>
      <SwitchSetting name="required" label={t('field-types.rating.settings.required')} />
    </SettingsWrapper>
  );
});
