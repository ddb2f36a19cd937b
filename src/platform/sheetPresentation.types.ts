export interface SheetPresentation {
  presentation: 'formSheet' | 'transparentModal';
  /** Whether the system renders the sheet's frame and closes it by a swipe. */
  drawsOwnFrame: boolean;
}
