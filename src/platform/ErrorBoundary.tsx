/*
 * Shows `Fallback` in place of children that throw while rendering; Sentry's own boundary catches
 * the error and supplies `resetError`.
 */
import * as Sentry from '@sentry/react-native';
import type { ErrorBoundaryProps } from './errorReports.types';

export function ErrorBoundary({ Fallback, children }: ErrorBoundaryProps) {
  return (
    <Sentry.ErrorBoundary
      fallback={({ error, resetError }) => <Fallback error={error} resetError={resetError} />}
    >
      {children}
    </Sentry.ErrorBoundary>
  );
}
