/*
 * Edits the colour, the linked field and the labels of a count, with an example counter on top.
 * The example and the controls meet only in the shared settings: a control changes one, and the
 * counter is drawn again with it.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Counter } from '@/cells/parts/Counter';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { ColorSetting } from '../controls/ColorSetting';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { LabelSettings } from '../controls/LabelSettings';
import { LinkedFieldSetting } from '../controls/LinkedFieldSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSettings } from '../controls/useSettings';

export const CountFieldSettings = observer(function CountFieldSettings() {
  const { t } = useTranslation();
  // Only the colour gets a fallback here, and it has to match the standard of the colour control
  // below. The label settings go to the counter as they are, even when undefined. The count in the
  // example is always 1.
  const { color, include_labels: hasLabels, prefix, suffix } = useSettings();
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center' }}>
        <View>
          <Counter
            isDark
            count={1}
            color={color ?? Colors.bGreen}
            isIncludeLabels={hasLabels}
            prefix={prefix}
            suffix={suffix}
          />
        </View>
      </DisplayFormatBox>
      <ColorSetting standard={Colors.bGreen} title={t('field-types.count.settings.color')} />
      <LinkedFieldSetting
        title={t('field-types.count.settings.linked-record-field')}
        hint={t('field-types.count.settings.help')}
      />
      <LabelSettings isStrict isLimited />
    </SettingsWrapper>
  );
});
