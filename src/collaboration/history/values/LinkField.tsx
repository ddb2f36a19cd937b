/*
 * Shows the links that a change removed or added, as coloured texts or with their favicons. Both
 * values are first reduced to lists of addresses, and these are compared as texts, so entries with
 * the same address count as unchanged.
 */
import { observer } from 'mobx-react-lite';
import { LinkFavicon } from '@/cells/parts/linkParts';
import { addressOf, asList } from '@/fields/readValue';
import { LinkDisplayFormat } from '@/model/fields/LinkDisplayFormat';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { HistoryValueProps } from './HistoryValueProps';
import { ChangedItems, getListDifference, SimpleStringListHistoryComponent } from './ListDifference';
import { getParams } from './TwoSides';

export const LinkField = observer(function LinkField({
  prevValue,
  currentValue,
  fieldLabel,
  fieldParams,
}: HistoryValueProps) {
  // Stays above the early return below, because a hook has to run on each render whatever the
  // format is.
  const { solutionTextColor } = useAdaptiveSolutionColor();
  const [previous, current] = [prevValue, currentValue].map((links) => asList(links).map(addressOf)) as [
    string[],
    string[],
  ];
  // Missing settings also end here, as `getParams` then gives an empty object. The lists are
  // passed whole, since this component takes the difference itself.
  if (getParams(fieldParams).display_format !== LinkDisplayFormat.linkWithFavicon) {
    return (
      <SimpleStringListHistoryComponent
        prevValue={previous}
        currentValue={current}
        fieldLabel={fieldLabel}
        color={solutionTextColor}
      />
    );
  }
  // `ChangedItems` compares nothing, so the difference is taken before the lists are handed over.
  return (
    <ChangedItems
      fieldLabel={fieldLabel}
      {...getListDifference(previous, current)}
      renderItem={(url, isPrevious) => (
        <LinkFavicon
          url={url}
          numberOfLines={1}
          textColor={solutionTextColor}
          textDecoration={isPrevious ? 'line-through' : 'none'}
        />
      )}
    />
  );
});
