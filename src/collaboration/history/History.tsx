/*
 * Draws the entries as a recycling list and keeps track of which ones are open. The set of open
 * ids is created once per mounted list and handed to the rows, which read it themselves, while
 * changes to it go through the toggle function here. Each row also receives its neighbours, from
 * which it works out day headings and connecting lines.
 */
import { observable, runInAction } from 'mobx';
import { useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { FlashList, type FlashListRef } from '@/platform/FlashList';
import { keyFromTop } from '@/ui/lists/keyFromTop';
import { makeStyles } from '@/ui/theme/makeStyles';
import { HistorySection } from './HistorySection';

const useStyles = makeStyles(() => ({ content: { paddingHorizontal: 16, paddingBottom: 20 } }));

/** The list of entries, newest first. */
export function History({ entries }: { entries: readonly ActivityHistoryItemModel[] }) {
  const styles = useStyles();
  const list = useRef<FlashListRef<ActivityHistoryItemModel>>(null);
  // Not in the rows, because the list reuses those that scroll out of view.
  const [openEntries] = useState(() => observable.set<string>());

  // Both animation calls come before the change of the set, because they prepare the next layout;
  // made afterwards, they could miss the one that opens or closes the row.
  const toggle = (id: string) => {
    list.current?.prepareForLayoutAnimationRender();
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    runInAction(() => {
      // Deleting returns false if the id was not in the set, which means that the entry was closed
      // and is now opened.
      if (!openEntries.delete(id)) openEntries.add(id);
    });
  };

  return (
    <FlashList
      ref={list}
      testID="history-list"
      data={entries}
      // Rows depend on their neighbours.
      extraData={entries}
      keyExtractor={keyFromTop(({ id }) => id)}
      contentContainerStyle={styles.content}
      renderItem={({ item, index }) => (
        <HistorySection
          item={item}
          previous={entries[index - 1]}
          next={entries[index + 1]}
          openEntries={openEntries}
          onToggle={toggle}
        />
      )}
    />
  );
}
