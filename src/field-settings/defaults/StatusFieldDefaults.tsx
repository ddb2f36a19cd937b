/*
 * Edits the default status with a dropdown that shows it as a pill and a sheet that lists the
 * statuses as a radio group. Selecting a row stores the status if it differs, then closes the
 * sheet. The pill is looked up by value in the current settings, so a renamed or recoloured status
 * appears in its present form and not as the stored copy.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { getChosen } from '@/fields/choices';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { createNoStatus, hasLabel } from '@/model/fields/newChoice';
import { ChoicePill } from '@/ui/choices/ChoicePill';
import { StatusListItem } from '@/ui/choices/StatusListItem';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { GrowingRows } from '@/ui/lists/GrowingRows';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue } from './useDefaultValue';

/** Stores the whole status, because new records get it as it is. */
export const StatusFieldDefaults = observer(function StatusFieldDefaults() {
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { choices = [] } = useCurrentSettings();
  const [isOpen, setIsOpen] = useState(false);
  // Passed as an initialiser, so it is created once. The default value, the fallback and the first
  // row are thereby the same object on every render.
  const [noStatus] = useState<ChoiceModel>(createNoStatus);
  const [status, setStatus] = useDefaultValue(noStatus);
  const [value = ''] = getChosen(status);
  // Falls back to `noStatus` when the stored value matches no choice, so the pill has something to
  // show. The search covers all choices, including those without a label, which the sheet leaves
  // out.
  const chosen = choices.find((choice) => choice.value === value) ?? noStatus;
  const close = () => setIsOpen(false);
  return (
    <DefaultEditor label={t('field-types.status.defaults.label')}>
      <Dropdown testID="status-default" arrowColor={adaptiveSolutionColor} onPress={() => setIsOpen(true)}>
        <ChoicePill testID="status-default-text" label={chosen.label} color={chosen.value_color} />
      </Dropdown>
      <ChoiceSheet
        hasOwnList
        isVisible={isOpen}
        onClose={close}
        title={t('solutions.fields.select-status')}
        header={{ hasTopBar: true, leftComponent: 'title', rightComponent: 'done', onClose: close }}
        isFullHeight={false}
        tabletHeight="fit"
      >
        <ScrollView testID="status-list" role="radiogroup" contentContainerStyle={{ padding: 16 }}>
          <GrowingRows>
            {[noStatus, ...choices.filter(hasLabel)].map((choice) => (
              <StatusListItem
                key={choice.value}
                item={choice}
                isSelected={choice.value === chosen.value}
                onSelect={() => {
                  // Compares with the stored value, not with `chosen`. If the stored status is
                  // gone from the choices, `chosen` is already `noStatus`, and selecting that row
                  // must still replace the old value.
                  if (choice.value !== value) setStatus(choice);
                  close();
                }}
              />
            ))}
          </GrowingRows>
        </ScrollView>
      </ChoiceSheet>
    </DefaultEditor>
  );
});
