/*
 * Lets the user choose how yes and no are displayed and in which color. Each key of `formats`
 * becomes an option whose sample shows both answers in the current color, so a format added to
 * that map is offered here too, with its label from `formatTitles`. A stored format that the map
 * doesn't have is replaced by the checkmark.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { formats, formatTitles } from '@/cells/parts/yesNoFormats';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import { YesNoDisplayFormat } from '@/model/fields/YesNoDisplayFormat';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ColorSetting } from '../controls/ColorSetting';
import { OptionSetting } from '../controls/OptionSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { useSetting } from '../controls/useSetting';

/**
 * The samples take no touches themselves, so a press on them goes to whatever lies around them.
 */
const useStyles = makeStyles(({ isLightTheme }) => ({
  samples: { flexDirection: 'row', alignItems: 'center', gap: 16, pointerEvents: 'none' },
  ground: { backgroundColor: isLightTheme ? Colors.custom6 : undefined },
}));

/**
 * These stay the same whatever color is picked: "No" gets grey as its fill and off track, and red
 * as its tint.
 */
const GREY = '#b2b2b3';
const RED = '#ff5757';

/** "Yes" and "No" as the format shows them. */
function Samples({ format, color }: { format: YesNoDisplayFormat; color?: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // One set of props serves whichever component the format names. The answer is therefore passed
  // twice, as the boolean `value` and as `selectedIndex`, where yes is 0 and no is 1 to match the
  // order of `values`.
  const Format = formats[format];
  return (
    <View style={styles.samples}>
      {[true, false].map((value) => (
        <Format
          key={String(value)}
          value={value}
          isEditable={false}
          enabled={false}
          fill={value ? color : GREY}
          trackColor={{ true: color, false: GREY }}
          values={[t('common.yes'), t('common.no')]}
          selectedIndex={value ? 0 : 1}
          tintColor={value ? color : RED}
        />
      ))}
    </View>
  );
}

export function YesNoFieldSettings() {
  const { t } = useTranslation();
  const [format, setFormat] = useSetting('display_format', YesNoDisplayFormat.checkmark);
  const [color] = useSetting('color', Colors.dBlue);
  const isKnown = Object.hasOwn(formats, format ?? '');
  // Rendering must not change state, so the replacement waits for an effect. It relies on
  // `formats` having the checkmark: the format is then known on the next render and nothing more
  // is written.
  useEffect(() => {
    if (!isKnown) setFormat(YesNoDisplayFormat.checkmark);
  }, [isKnown, setFormat]);
  return (
    <SettingsWrapper>
      <OptionSetting
        testID="yesno-modal-button"
        name="display_format"
        standard={YesNoDisplayFormat.checkmark}
        title={t('field-types.yesno.settings.label')}
        listTitle={t('field-types.yesno.modal.title')}
        options={(Object.keys(formats) as YesNoDisplayFormat[]).map((value) => ({
          value,
          label: formatTitles[value],
          sample: <Samples format={value} color={color || undefined} />,
        }))}
      />
      <ColorSetting standard={Colors.dBlue} title={t('field-types.percent-complete.settings.color')} />
    </SettingsWrapper>
  );
}
