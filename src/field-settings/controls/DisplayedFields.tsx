import type { ComponentProps } from 'react';
import Sortable from 'react-native-sortables';
import type { FieldModel } from '@/model/fields/FieldModel';
import { defaultField, selectedFieldItem } from '@/model/reports/fieldsToDisplay';
import { SelectedFields } from '@/ui/fields/SelectedFields';
import { MovableItem } from '@/ui/lists/MovableItem';
import { SortableRows } from '@/ui/lists/SortableRows';

interface Props {
  /** In display order. */
  slugs: readonly string[];
  structure: readonly FieldModel[];
  onReorder: (slugs: string[]) => void;
  /** The list around it, which scrolls while a row is dragged to its edge. */
  scroller: ComponentProps<typeof SortableRows>['scrollableRef'];
}

/** Displayed fields, in an order that can be changed. The record title stays first. */
export function DisplayedFields({ slugs, structure, onReorder, scroller }: Props) {
  const shown = slugs.flatMap((slug) => selectedFieldItem(structure, slug) ?? []);
  const move = (slug: string, step: -1 | 1) => {
    const from = slugs.indexOf(slug);
    const to = from + step;
    if (slugs[to] && slugs[to] !== defaultField) onReorder(slugs.toSpliced(from, 1).toSpliced(to, 0, slug));
  };
  return (
    <SortableRows
      data={shown}
      keyExtractor={({ slug }) => slug}
      customHandle
      scrollableRef={scroller}
      onDragEnd={({ data, fromIndex, toIndex }) => {
        // Fields that this member cannot see stay in the list.
        const missing = slugs.filter((slug) => !shown.some((field) => field.slug === slug));
        if (fromIndex !== toIndex) onReorder([...data.map(({ slug }) => slug), ...missing]);
      }}
      renderItem={({ item }) => (
        <MovableItem onMove={item.slug === defaultField ? undefined : (step) => move(item.slug, step)}>
          <Sortable.Handle mode={item.slug === defaultField ? 'fixed-order' : 'draggable'}>
            <SelectedFields viewable item={item.slug} fieldItem={item} hasHorizontalMargin={false} />
          </Sortable.Handle>
        </MovableItem>
      )}
    />
  );
}
