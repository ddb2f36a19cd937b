import type { ComponentProps, ReactElement } from 'react';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { SortableList } from '../lists/SortableList';

type ListProps = ComponentProps<typeof SortableList<ChoiceModel>>;

type Props = Pick<ListProps, 'header' | 'footer' | 'testID'> & {
  choices: readonly ChoiceModel[];
  /** Called with the list in its new order. */
  onReorder: (choices: ChoiceModel[]) => void;
  renderChoice: (choice: ChoiceModel) => ReactElement;
};

/** A scrolling list of choices: drag them by their handle, or press Alt with an arrow key. */
export function SortableChoices({ choices, onReorder, renderChoice, ...props }: Props) {
  return (
    <SortableList
      {...props}
      hasHandles
      items={choices}
      keyOf={({ value }) => value}
      onReorder={(reordered) =>
        onReorder(reordered.map((choice, value_order) => ({ ...choice, value_order })))
      }
      renderItem={renderChoice}
    />
  );
}
