import { type ReactNode, useEffect } from 'react';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { LazyValue } from './lazyValue';

interface LazyContentProps<Value> {
  value: LazyValue<Value>;
  children: (value: Value) => ReactNode;
}

/** Draws something as soon as it has been fetched. */
export function LazyContent<Value>({ value: { warm, ...lazy }, children }: LazyContentProps<Value>) {
  const { t } = useLocalization();
  const state = useExternalStore(lazy);
  useEffect(warm, [warm]);
  switch (state.at) {
    case 'ready':
      return children(state.value);
    case 'waiting':
      return <LoadingSpinner />;
    case 'failed':
      return (
        <ErrorState
          variant="full"
          title={t("This page didn't load")}
          message={t('Check your connection and try again.')}
          onRetry={warm}
        />
      );
  }
}
