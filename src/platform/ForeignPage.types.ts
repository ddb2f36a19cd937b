import type { ComponentType } from 'react';

export interface ForeignPageProps {
  source: { uri: string } | { html: string };
  /** Accessibility label. */
  title: string;
  /** Runs in each page that loads, and ends with a true value. Browsers do not allow it. */
  injectedScript?: string;
  /** Covers the view until the first page has loaded. */
  Loader: ComponentType;
}
