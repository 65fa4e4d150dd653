import { type ComponentType, type ReactNode, useEffect } from 'react';
import { ComingPart } from '#/components/lazy/ComingPart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { ErrorBoundary } from '../ErrorBoundary';
import { FailedScreen } from './FailedScreen';
import type { LazyValue } from '#/lib/stores/createLazyValue';

interface LazyContentProps<Value> {
  value: LazyValue<Value>;
  /** Stands there meanwhile. */
  Coming?: ComponentType | undefined;
  children: (value: Value) => ReactNode;
}

/** Draws something as soon as its code has been fetched. An error in it stays in it. */
export function LazyContent<Value>({
  value: { warm, ...lazy },
  Coming = ComingPart,
  children,
}: LazyContentProps<Value>) {
  const state = useExternalStore(lazy);
  useEffect(warm, [warm]);
  switch (state.at) {
    case 'ready':
      return (
        <ErrorBoundary fallback={(_error, onRetry) => <FailedScreen why="broken" onRetry={onRetry} />}>
          {children(state.value)}
        </ErrorBoundary>
      );
    case 'waiting':
      return <Coming />;
    case 'failed':
      return <FailedScreen why="missing" onRetry={warm} />;
  }
}
