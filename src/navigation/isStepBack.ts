import type { NavigationAction } from '@react-navigation/native';

/** A press outside of a sheet, a swipe and the back key close a screen. Other actions that remove it lead elsewhere. */
export const isStepBack = ({ type }: NavigationAction): boolean => type === 'GO_BACK' || type === 'POP';
