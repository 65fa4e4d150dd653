import { Component, type ErrorInfo, type ReactNode } from 'react';
import { reporter } from '#/lib/reporting/reporter';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** What stands in for the children. Trying again draws everything below anew. */
  fallback: (error: Error, onRetry: () => void) => ReactNode;
}
type State = { hasError: false } | { hasError: true; error: Error };

/** Catches what fails while drawing, so that the rest of the app goes on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError(error: unknown): State {
    return { hasError: true, error: error instanceof Error ? error : new Error(String(error)) };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reporter.captureException(error, { extra: { componentStack } });
  }

  override render() {
    const { children, fallback } = this.props;
    if (!this.state.hasError) return children;
    return fallback(this.state.error, () => this.setState({ hasError: false }));
  }
}
