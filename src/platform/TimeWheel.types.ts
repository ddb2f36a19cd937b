export interface TimeWheelProps {
  /** Minutes since midnight. */
  minutes: number;
  onChange: (minutes: number) => void;
  is12hFormat: boolean;
  textColor: string;
  /** What the rows fade into at the edges. */
  backgroundColor: string;
  /** For screen readers. */
  labels: { hours: string; minutes: string };
}
