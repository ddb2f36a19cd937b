export interface TimeWheelProps {
  /** Minutes since midnight. */
  minutes: number;
  onChange: (minutes: number) => void;
  is12hFormat: boolean;
  textColor: string;
  fontFamily: string;
  /** Accessibility label. */
  labels: { hours: string; minutes: string };
}
