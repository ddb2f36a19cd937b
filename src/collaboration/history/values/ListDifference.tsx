/*
 * Draws the changed items of a list, one box each. `ChangedItems` draws what it is given, and
 * `getListDifference` finds out what changed between two lists of texts.
 * `SimpleStringListHistoryComponent` joins the two, and `changedTexts` builds on it to make a
 * component from a function that reads a value as a list.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { GrowingList } from '@/ui/lists/GrowingList';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { HistoryValueProps } from './HistoryValueProps';
import { getParams } from './TwoSides';
import { ValueBlock, ValueContainer, ValueText } from './ValueBlock';

interface ItemsProps<Item> {
  fieldLabel: string;
  /**
   * What counts as removed or added is up to the caller; the lists are drawn in the order given.
   */
  removed: readonly Item[];
  added: readonly Item[];
  renderItem: (item: Item, isPrevious: boolean) => ReactNode;
}

/** One box for each item: first what was removed, then what was added. */
export function ChangedItems<Item>({ fieldLabel, removed, added, renderItem }: ItemsProps<Item>) {
  // Both groups end up in one list, so the key needs the side as well: the first boxes are `true0`
  // and `false0`, where the bare index would give 0 twice.
  const renderBoxes = (items: readonly Item[], isPrevious: boolean) =>
    items.map((item, index) => (
      <ValueContainer key={`${isPrevious}${index}`} isPrevious={isPrevious}>
        {renderItem(item, isPrevious)}
      </ValueContainer>
    ));
  return (
    <ValueBlock title={fieldLabel}>
      <GrowingList>{[...renderBoxes(removed, true), ...renderBoxes(added, false)]}</GrowingList>
    </ValueBlock>
  );
}

type Texts = readonly string[] | null;

/** The texts that only one of the lists has. */
export function getListDifference(previous: Texts, current: Texts) {
  // A `Set` made from null is empty, but `filter` needs the fallback to an empty list. From `a, b`
  // to `b, c` this gives `a` as removed and `c` as added. A new order alone is no change, empty
  // texts are skipped, and a changed text that occurs twice is listed twice.
  const [before, after] = [new Set(previous), new Set(current)];
  return {
    removed: (previous ?? []).filter((text) => text && !after.has(text)),
    added: (current ?? []).filter((text) => text && !before.has(text)),
  };
}

type Props = { prevValue: Texts; currentValue: Texts; fieldLabel: string; color?: string };

export function SimpleStringListHistoryComponent({ prevValue, currentValue, fieldLabel, color }: Props) {
  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      {...getListDifference(prevValue, currentValue)}
      renderItem={(text, isPrevious) => (
        <ValueText isPrevious={isPrevious} color={color}>
          {text}
        </ValueText>
      )}
    />
  );
}

/** Creates the component of a type whose value is a list of texts. */
export function changedTexts(
  useList: (params: FieldParamsModel) => (value: unknown) => string[],
  { isColored = false } = {},
) {
  // `useList` is called while the component renders, so it may use hooks itself. The function that
  // it returns is called once for each side and therefore must not.
  return observer(function ChangedTexts({
    prevValue,
    currentValue,
    fieldLabel,
    fieldParams,
  }: HistoryValueProps) {
    const getList = useList(getParams(fieldParams));
    const { solutionTextColor } = useAdaptiveSolutionColor();
    return (
      <SimpleStringListHistoryComponent
        prevValue={getList(prevValue)}
        currentValue={getList(currentValue)}
        fieldLabel={fieldLabel}
        color={isColored ? solutionTextColor : undefined}
      />
    );
  });
}
