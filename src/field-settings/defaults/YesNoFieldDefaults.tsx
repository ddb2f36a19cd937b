/*
 * Edits the default of a yes/no field by drawing the field itself in its current display format.
 * The drawing is only a sample: the touchable around it takes the press, stores the opposite value
 * and reports the state to accessibility services.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { YesNoField } from '@/cells/YesNoField';
import { useTranslation } from '@/i18n/useTranslation';
import { YesNoDisplayFormat } from '@/model/fields/YesNoDisplayFormat';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/**
 * For these formats the touchable does not stretch; for others it fills the row. The element type
 * is `unknown` so that `includes` accepts whatever type `display_format` has.
 */
const switches: readonly unknown[] = [YesNoDisplayFormat.roundToggle, YesNoDisplayFormat.rectangleToggle];

/**
 * `pointerEvents: 'none'` keeps the sample from taking presses meant for the touchable around it.
 */
const useStyles = makeStyles(({ colors }) => ({
  box: {
    flexDirection: 'row',
    borderRadius: 12,
    backgroundColor: colors.container.fieldBackground,
  },
  area: { flex: 1 },
  sample: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16, pointerEvents: 'none' },
}));

export const YesNoFieldDefaults = observer(function YesNoFieldDefaults() {
  const styles = useStyles();
  const { t } = useTranslation();
  const settings = useCurrentSettings();
  // Only `true` itself counts as on, both for the state reported and for the press. Any other
  // stored value is treated as off, so the first press stores true.
  const [value, setValue] = useDefaultValue(false);
  const label = t('field-types.yesno.default.label');
  return (
    <DefaultEditor label={label}>
      <View style={styles.box}>
        <Touchable
          testID="yes-no-default"
          accessibilityRole="switch"
          accessibilityLabel={label}
          aria-checked={value === true}
          onPress={() => setValue(value !== true)}
          // Beside a switch, a press does nothing.
          style={!switches.includes(settings.display_format) && styles.area}
        >
          <View testID="displayed-format-icon" style={styles.sample}>
            <YesNoField fieldValue={value} params={settings} />
          </View>
        </Touchable>
      </View>
    </DefaultEditor>
  );
});
