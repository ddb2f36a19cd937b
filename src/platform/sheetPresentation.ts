import type { SheetPresentation } from './sheetPresentation.types';

/** Devices bring their own sheets. */
export const sheetPresentation: SheetPresentation = { presentation: 'formSheet', drawsOwnFrame: true };
