import type { SheetPresentation } from './sheetPresentation.types';

/** A browser would show a sheet as a full page: the screen is transparent instead, and the app renders the frame. */
export const sheetPresentation: SheetPresentation = {
  presentation: 'transparentModal',
  drawsOwnFrame: false,
};
