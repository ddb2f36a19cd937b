import type { SheetPresentation } from './sheetPresentation.types';

/** A browser would draw a sheet as a full page: it gets a transparent screen, and the app draws the frame. */
export const sheetPresentation: SheetPresentation = {
  presentation: 'transparentModal',
  drawsOwnFrame: false,
};
