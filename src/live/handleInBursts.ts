import { runInAction } from 'mobx';

const PAUSE = 100;

/**
 * Handles an item at once, and those that follow within a tenth of a second together, in one MobX action. Somebody who
 * imports or edits many records causes dozens of messages a second, and each action renders the open screen anew.
 */
export function handleInBursts<Item>(handle: (item: Item) => void): (item: Item) => void {
  let waiting: Item[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  const handleWaiting = () => {
    const items = waiting;
    waiting = [];
    timer = items.length > 0 ? setTimeout(handleWaiting, PAUSE) : undefined;
    runInAction(() => items.forEach(handle));
  };
  return (item) => {
    waiting.push(item);
    if (timer === undefined) handleWaiting();
  };
}
