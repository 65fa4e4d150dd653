import { Component, type ErrorInfo, type ReactNode } from 'react';
import { reporter } from '#/lib/reporting/reporter';
import { ErrorFallback } from './ErrorFallback';

type Props = { children: ReactNode };
type State = { hasError: false } | { hasError: true; error: Error };

/** Catches what fails while drawing. Trying again draws everything below it anew. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError(error: unknown): State {
    return { hasError: true, error: error instanceof Error ? error : new Error(String(error)) };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reporter.captureException(error, { extra: { componentStack } });
  }

  override render() {
    if (!this.state.hasError) return this.props.children;
    return <ErrorFallback error={this.state.error} onRetry={() => this.setState({ hasError: false })} />;
  }
}
