/** What stands above and below the way of the thumb. */
const MARGINS = 268;
const THUMB_ROOM = 98;
/** Above this height the finger does not move the thumb, nor this far from the window's lower edge. */
const TOP_BAND = 194;

interface QuickScrollList {
  dataLength: number;
  /** Without the gap between rows. */
  rowHeight: number;
  windowHeight: number;
}

/** How far the thumb can go. Nothing in a window too low for it. */
export function getThumbTravel({ dataLength, rowHeight, windowHeight }: QuickScrollList): number | undefined {
  const track = windowHeight - MARGINS;
  const isLong = dataLength * rowHeight >= track;
  return track > THUMB_ROOM && isLong ? track - THUMB_ROOM : undefined;
}

export function isFingerOnTrack(y: number, windowHeight: number): boolean {
  return y >= TOP_BAND && y <= windowHeight - THUMB_ROOM;
}

/** The row that a place of the thumb stands for. */
export function getThumbRow(list: QuickScrollList, offset: number): number {
  const travel = getThumbTravel(list);
  if (!travel) return 0;
  const { dataLength, rowHeight, windowHeight } = list;
  const rowsInSight = Math.floor((windowHeight - MARGINS - 50) / rowHeight);
  const lastRow = Math.min(dataLength - 1, dataLength - rowsInSight + 1);
  const share = Math.max(0, Math.min(1, offset / travel));
  return Math.max(0, Math.floor(lastRow * share));
}
