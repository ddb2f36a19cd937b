import type { Dispatch, SetStateAction } from 'react';

export interface TimeWheelProps {
  /** Minutes since midnight. */
  minutes: number;
  onChange: Dispatch<SetStateAction<number>>;
  is12hFormat: boolean;
  textColor: string;
  fontFamily: string;
  /** Accessibility label. */
  labels: { hours: string; minutes: string };
}
