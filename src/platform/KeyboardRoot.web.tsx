import { Fragment } from 'react';

/** Browsers keep the focused field in sight themselves. */
export const KeyboardRoot = Fragment;
