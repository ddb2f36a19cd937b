/*
 * Offers a switch and, while it is on, an input for the greatest length of a text. The limit is
 * the max_length setting, checked against the maximum that the registry gives for the field type;
 * the switch is local state that begins on when a limit exists. Switching either way clears the
 * limit.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { NumberInput } from '@/ui/inputs/NumberInput';
import { Switch } from '@/ui/inputs/Switch';
import { Hint } from '../controls/SettingTexts';
import { useIsStored } from '../controls/useIsStored';
import { useSetting } from '../controls/useSetting';
import { useTextDefault } from '../defaults/useTextDefault';
import { useFieldHook } from '../useFieldHook';

type Props = { hasUnderline?: boolean; testID: string };

/** Limits the length of a text. */
export const CharacterLimit = observer(function CharacterLimit({ hasUnderline = false, testID }: Props) {
  const { t } = useTranslation();
  const { fieldType } = useFieldHook();
  const entry = useStores().fieldsRegistryStore.fieldsRegistry[fieldType.name];
  // Without a maximum in the registry there is no upper bound, only the lower bound of 1.
  const longest = entry?.default_max_length ?? Infinity;
  const isStored = useIsStored();
  const [limit, setLimit, error] = useSetting('max_length', '', (value) => {
    // No limit at all is valid. With a maximum of 500, both 1 and 500 pass, while 0, 501 and text
    // that is no number fail, unless isStored accepts the value.
    const isValid = value === null || value === '' || (Number(value) >= 1 && Number(value) <= longest);
    return (
      isValid ||
      isStored('max_length', value) ||
      t('validation-errors.default-min-max-length', { $maxLength: longest })
    );
  });
  // Null, an empty text and 0 all become 0 as a number, so the switch begins off for them.
  const [isLimited, setIsLimited] = useState(Boolean(Number(limit)));
  // Validates the default value, also while its tab has not been opened: a longer one would block all new records.
  useTextDefault();
  return (
    <View>
      <Switch
        label={t('params.limit')}
        value={isLimited}
        onChange={(isOn) => {
          // Has to be called before the state changes, because it animates the next layout only.
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setIsLimited(isOn);
          setLimit(null);
        }}
      />
      {isLimited ? (
        <>
          <Hint>{t('params.limit-hint')}</Hint>
          <NumberInput
            testID={testID}
            accessibilityLabel={t('params.limit')}
            placeholder={t('params.limit-placeholder')}
            value={String(limit ?? '')}
            onChangeText={(text) => setLimit(text)}
            isCounterButtons
            hasUnderline={hasUnderline}
            isError={error !== undefined}
            errorText={error}
          />
        </>
      ) : null}
    </View>
  );
});
