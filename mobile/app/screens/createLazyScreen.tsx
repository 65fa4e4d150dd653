import { type ComponentType, type ReactNode, createElement, useEffect } from 'react';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

type Loaded<Props> = { at: 'waiting' | 'failed' } | { at: 'ready'; Screen: ComponentType<Props> };

/** A screen whose code is fetched when it is first shown, and kept. `warm` fetches it ahead. */
export function createLazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const loaded = createExternalStore<Loaded<Props>>({ initialValue: { at: 'waiting' } });
  let attempt: Promise<void> | undefined;

  const fetchOnce = async () => {
    loaded.set({ at: 'waiting' });
    try {
      loaded.set({ at: 'ready', Screen: await load() });
    } catch {
      attempt = undefined;
      loaded.set({ at: 'failed' });
    }
  };
  const warm = () => {
    attempt ??= fetchOnce();
  };

  function LazyScreen(props: Props): ReactNode {
    const state = useExternalStore(loaded);
    useEffect(warm, []);
    switch (state.at) {
      case 'ready':
        return createElement(state.Screen, props);
      case 'failed':
        return <LoadFailure onRetry={warm} />;
      case 'waiting':
        return <LoadingSpinner />;
    }
  }
  return Object.assign(LazyScreen, { warm });
}

function LoadFailure({ onRetry }: { onRetry: () => void }) {
  const { t } = useLocalization();
  return (
    <ErrorState
      variant="full"
      title={t("This page didn't load")}
      message={t('Check your connection and try again.')}
      onRetry={onRetry}
    />
  );
}
