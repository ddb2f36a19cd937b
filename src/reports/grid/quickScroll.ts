/** The space above and below the thumb's track. */
const MARGINS = 268;
const THUMB_ROOM = 98;

interface QuickScrollList {
  dataLength: number;
  /** Without the gap between rows. */
  rowHeight: number;
  windowHeight: number;
}

/** How far the thumb can move. Undefined when the list or the window is too short for it. */
export function getThumbTravel({ dataLength, rowHeight, windowHeight }: QuickScrollList): number | undefined {
  const track = windowHeight - MARGINS;
  const isLong = dataLength * rowHeight >= track;
  return track > THUMB_ROOM && isLong ? track - THUMB_ROOM : undefined;
}

/** The row at a position of the thumb. */
export function getThumbRow(list: QuickScrollList, offset: number): number {
  const travel = getThumbTravel(list);
  if (!travel) return 0;
  const { dataLength, rowHeight, windowHeight } = list;
  const rowsInSight = Math.floor((windowHeight - MARGINS - 50) / rowHeight);
  const lastRow = Math.min(dataLength - 1, dataLength - rowsInSight + 1);
  const share = Math.max(0, Math.min(1, offset / travel));
  return Math.max(0, Math.floor(lastRow * share));
}
