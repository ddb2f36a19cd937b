import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Switch } from '@/ui/inputs/Switch';
import { TextSetting } from './TextSetting';
import { useSetting } from './useSetting';

/** Letters, digits and the symbols that fit into an identifier; no blanks. */
const labelText = /^[A-Za-z0-9!@#$%^&*()+=._-]*$/;
const MAX_LENGTH = 20;

interface Props {
  /** Whether the field has labels unless it says otherwise. */
  standard?: boolean;
  standardPrefix?: string;
  /** Refuses blanks and letters outside A to Z. */
  isStrict?: boolean;
  isLimited?: boolean;
}

/** The texts before and after a value. They are part of the field only while the switch is on. */
export function LabelSettings({
  standard = false,
  standardPrefix = '',
  isStrict = false,
  isLimited = false,
}: Props) {
  const { t } = useTranslation();
  const [hasLabels, setHasLabels] = useSetting('include_labels', standard);
  const rules = {
    placeholder: t('field-types.number.settings.placeholder'),
    maxLength: isLimited ? MAX_LENGTH : undefined,
    // Elsewhere a blank belongs to the text, as in "Invoice 001".
    isTrimmed: isStrict,
    validate: isStrict
      ? (text: string) => labelText.test(text) || t('field-types.recordId.errors.suffix-prefix-regexp')
      : undefined,
  };
  return (
    <View>
      <Switch
        label={t('field-types.number.settings.include-labels')}
        value={hasLabels}
        onChange={(isOn) => {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setHasLabels(isOn);
        }}
      />
      {hasLabels ? (
        <>
          <TextSetting
            testID="prefix-text-input"
            name="prefix"
            standard={standardPrefix}
            title={t('field-types.recordId.settings.prefix')}
            {...rules}
          />
          <TextSetting
            testID="suffix-text-input"
            name="suffix"
            title={t('field-types.recordId.settings.suffix')}
            {...rules}
          />
        </>
      ) : null}
    </View>
  );
}
