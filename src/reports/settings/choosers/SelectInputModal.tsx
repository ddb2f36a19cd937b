import type { ReactElement } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { isArray } from '@/utils/lists';
import { ChooserRow } from './ChooserRow';

type Props = {
  items: ChoiceModel[];
  /** One choice's value, or a list of them. */
  selectedItems: unknown;
  isSingleSelect: boolean;
  /** Receives the value of the pressed choice. */
  onSelectItem: (value: string) => void;
  isVisible: boolean;
  onClose: () => void;
  onDonePress: () => void;
  checkMarkColour?: string;
  renderItem: (item: ChoiceModel) => ReactElement;
  headerText?: string;
};

/** Chooses among the choices of a field. */
export function SelectInputModal({
  items,
  selectedItems,
  isSingleSelect,
  onSelectItem,
  isVisible,
  onClose,
  onDonePress,
  checkMarkColour,
  renderItem,
  headerText,
}: Props) {
  const { t } = useTranslation();
  return (
    <ChooserSheet
      testID="select-input-modal"
      isVisible={isVisible}
      title={headerText ?? t(isSingleSelect ? 'filter.single-select' : 'filter.multi-select')}
      items={items}
      keyOf={({ value }) => value}
      nameOf={({ label }) => label}
      selection={selectedItems}
      onClose={onClose}
      onDone={onDonePress}
      renderItem={(choice) => (
        <ChooserRow
          label={choice.label}
          isSelected={isChosen(choice, selectedItems)}
          isSingleSelect={isSingleSelect}
          color={checkMarkColour}
          onPress={() => onSelectItem(choice.value)}
        >
          {renderItem(choice)}
        </ChooserRow>
      )}
    />
  );
}

/** Whether the choice is the selected value or in the list of selected values. */
export function isChosen({ value }: ChoiceModel, selected: unknown): boolean {
  return isArray(selected) ? selected.includes(value) : selected === value;
}
