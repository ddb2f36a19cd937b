import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { useLatest } from '@/utils/useLatest';

const FOCUSABLE = 'a[href],[tabindex]';
const UPDATE_DELAY = 200;

/** What this hook has taken out of the tab order; everything else keeps its own tab index. */
const silenced = new WeakSet<HTMLElement>();

function setTabStop(element: HTMLElement, isTabStop: boolean) {
  if (!isTabStop && element.tabIndex === 0) {
    silenced.add(element);
    element.tabIndex = -1;
  } else if (isTabStop && silenced.delete(element)) {
    element.tabIndex = 0;
  }
}

/**
 * Makes a grid one tab stop, with arrow keys to move within it: up and down between the rows, and from the first one
 * to the column headers. Only the row that had the focus last, or else the first visible one, is in the tab order.
 *
 * @param titlesHeight covers the top of the grid
 */
export function useGridKeys(
  getGrid: () => HTMLElement | undefined,
  rows: RefObject<unknown>,
  titlesHeight: number,
): void {
  const current = useRef<HTMLElement>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const getRows = () => [...((rows.current as HTMLElement | null)?.children ?? [])] as HTMLElement[];
  const findRow = (target: Node) => getRows().find((row) => row.contains(target));
  const findVisibleRow = (grid: HTMLElement) => {
    const top = grid.getBoundingClientRect().top + titlesHeight;
    return getRows().find((row) => row.getBoundingClientRect().top >= top);
  };

  const update = useLatest(() => {
    const grid = getGrid();
    if (!grid) return;
    if (!current.current?.isConnected) current.current = findVisibleRow(grid);
    for (const element of grid.querySelectorAll<HTMLElement>(FOCUSABLE)) {
      setTabStop(element, current.current?.contains(element) ?? false);
    }
  });

  const focus = (grid: HTMLElement, container: Element | null | undefined) => {
    const target = container?.querySelector<HTMLElement>(FOCUSABLE);
    if (!target) return false;
    target.focus({ preventScroll: true });
    const [box, frame] = [target.getBoundingClientRect(), grid.getBoundingClientRect()];
    const [above, below] = [box.top - frame.top - titlesHeight, box.bottom - frame.bottom];
    const isHeader = target.closest('[role=columnheader]');
    if (isHeader) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    else if (above < 0 || below > 0) grid.scrollBy({ top: above < 0 ? above : below });
    return true;
  };

  const move = useLatest((key: string, target: HTMLElement): boolean => {
    const grid = getGrid();
    if (!grid) return false;
    const header = target.closest('[role=columnheader]');
    if (header) {
      if (key === 'ArrowLeft') return focus(grid, header.previousElementSibling);
      if (key === 'ArrowRight') return focus(grid, header.nextElementSibling);
      return key === 'ArrowDown' && focus(grid, findVisibleRow(grid));
    }
    const row = findRow(target);
    if (key === 'ArrowDown') return focus(grid, row?.nextElementSibling);
    if (key !== 'ArrowUp') return false;
    return focus(grid, row?.previousElementSibling ?? grid.querySelector('[role=columnheader]'));
  });

  useLayoutEffect(() => {
    const grid = getGrid();
    if (!grid) return;
    const onFocus = ({ target }: FocusEvent) => {
      const element = target as HTMLElement;
      const row = findRow(element) ?? element.closest<HTMLElement>('[role=columnheader]');
      if (!row || row === current.current) return;
      current.current = row;
      update.current();
    };
    const onKey = (event: KeyboardEvent) => {
      const hasModifier = event.altKey || event.ctrlKey || event.metaKey || event.shiftKey;
      if (!hasModifier && move.current(event.key, event.target as HTMLElement)) event.preventDefault();
    };
    grid.addEventListener('focusin', onFocus);
    grid.addEventListener('keydown', onKey);
    return () => {
      grid.removeEventListener('focusin', onFocus);
      grid.removeEventListener('keydown', onKey);
      clearTimeout(timer.current);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- the element stays the same
  }, []);

  // After each render, because it may have added rows or columns. Delayed, to keep scrolling smooth.
  useEffect(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => update.current(), UPDATE_DELAY);
  });
}
