import type { SheetPresentation } from './sheetPresentation.types';

/** Devices have native sheets. */
export const sheetPresentation: SheetPresentation = { presentation: 'formSheet', drawsOwnFrame: true };
