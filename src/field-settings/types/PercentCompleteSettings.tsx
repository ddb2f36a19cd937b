import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { Progress } from '@/cells/parts/Progress';
import {
  DisplayFormat,
  getProgressIndicatorColor,
  getProgressVariantByIndex,
  ProgressVariant,
} from '@/cells/parts/progressSizes';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { Colors } from '@/model/colors/Colors';
import { GradientNames } from '@/model/colors/Gradient';
import { HorizontalColorPicker } from '@/ui/choices/HorizontalColorPicker';
import { SegmentedController } from '@/ui/inputs/SegmentedController';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { OptionPicker } from '../controls/OptionPicker';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { SwitchSetting } from '../controls/SwitchSetting';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';

const FORMATS = 'fields.create-field.settings.choose-format-bottom-sheet';
const SAMPLE_PERCENT = 38;

/** A bar as wide as the row that shows it. */
function Bar({ color, size }: { color: Parameters<typeof Progress>[0]['color']; size?: ProgressVariant }) {
  return (
    <View style={{ alignSelf: 'stretch' }}>
      <Progress
        progressPercent={size ? SAMPLE_PERCENT : 100}
        hasProgressLabel={size !== undefined}
        variant={size}
        color={color}
        widthType={DisplayFormat.fullwidth}
      />
    </View>
  );
}

export const PercentCompleteSettings = observer(function PercentCompleteSettings() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [color, setColor] = useSetting('color', Colors.dGreen);
  const [gradient, setGradient] = useSetting('gradient_color', GradientNames.red);
  const shownGradient = color ? null : gradient;
  // What to return to after a look at the other kind.
  const [lastColor, setLastColor] = useState(color || Colors.dGreen);
  const [lastGradient, setLastGradient] = useState(gradient || GradientNames.red);
  const barColor = getProgressIndicatorColor(color, gradient);
  const size = getProgressVariantByIndex(useSettings().display_format ?? 2);

  const pickColor = (picked: string) => {
    setLastColor(picked);
    setColor(picked);
    setGradient(null);
  };
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="percent-complete-format"
        name="display_format"
        standard={2}
        listTitle={t(`${FORMATS}.choose-format`)}
        preview={<Bar color={barColor} size={size} />}
        options={Object.values(ProgressVariant).map((variant, index) => ({
          value: index + 1,
          label: titleCase(t(`${FORMATS}.display-formats.${variant}`)),
          sample: <Bar color={barColor} size={variant} />,
        }))}
      />
      <Label mb={8}>{t('field-types.percent-complete.settings.color')}</Label>
      <View style={{ marginBottom: 24 }}>
        <SegmentedController
          testID="color-type"
          values={[...t('field-types.percent-complete.settings.color-types', { returnObjects: true })]}
          selectedIndex={shownGradient ? 1 : 0}
          tintColor={adaptiveSolutionColor}
          onChange={({ nativeEvent }) => {
            if (nativeEvent.selectedSegmentIndex === 0) return pickColor(lastColor);
            setColor(null);
            setGradient(lastGradient);
          }}
        />
      </View>
      {shownGradient ? null : (
        <HorizontalColorPicker
          activeColor={color || Colors.bGreen}
          handleColorPress={pickColor}
          style={{ marginBottom: 32 }}
        />
      )}
      {shownGradient ? (
        <OptionPicker
          testID="gradient-color"
          value={shownGradient}
          title={t('field-types.percent-complete.settings.choose-gradient')}
          listTitle={t('field-types.percent-complete.settings.choose-gradient')}
          options={Object.values(GradientNames).map((name) => ({
            value: name,
            label: titleCase(name),
            sample: <Bar color={getProgressIndicatorColor(null, name)} />,
          }))}
          onChange={(name) => {
            setLastGradient(name);
            setGradient(name);
          }}
        />
      ) : null}
      <Label>{t('field-types.percent-complete.settings.options')}</Label>
      <SwitchSetting name="required" label={t('field-types.percent-complete.settings.required')} />
    </SettingsWrapper>
  );
});
