import type { ComponentType, ReactNode } from 'react';

export type ReportLevel = 'fatal' | 'error' | 'warning' | 'info' | 'debug';

export interface ReportScope {
  extras: Record<string, unknown>;
  tags: Record<string, string>;
  level?: ReportLevel;
}

export interface ReportUser {
  id: string;
  email: string;
  username: string;
  WorkspaceId: string;
}

export interface ReportOptions {
  /** With an empty string nothing is sent. */
  dsn: string;
  environment: string;
  release: string;
  dist: string;
  tracesSampleRate: number;
}

export interface ErrorReports {
  init(options: ReportOptions): void;
  setUser(user: ReportUser | null, workspaceId: string | undefined): void;
  captureException(error: unknown, scope: ReportScope): void;
  /** Wraps the root component, so that breadcrumbs of what happened before an error are recorded. */
  wrap<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
}

export interface ErrorFallbackProps {
  error: unknown;
  resetError: () => void;
}

export interface ErrorBoundaryProps {
  Fallback: ComponentType<ErrorFallbackProps>;
  children: ReactNode;
}
