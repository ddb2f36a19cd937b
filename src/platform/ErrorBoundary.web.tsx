/*
 * Catches errors thrown while its children render, reports them with the component stack, and
 * shows `Fallback` until `resetError` renders the children again.
 */
import { Component, type ErrorInfo } from 'react';
import { errorReports } from './errorReports';
import type { ErrorBoundaryProps } from './errorReports.types';

interface State {
  /**
   * The error is wrapped in an object, so that even a thrown `null` or `undefined` counts as a
   * failure.
   */
  failure: { error: unknown } | null;
}

export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  state: State = { failure: null };

  static getDerivedStateFromError(error: unknown): State {
    return { failure: { error } };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    errorReports.captureException(error, { extras: { componentStack }, tags: {} });
  }

  render() {
    const { Fallback, children } = this.props;
    const { failure } = this.state;
    if (!failure) return children;
    return <Fallback error={failure.error} resetError={() => this.setState({ failure: null })} />;
  }
}
