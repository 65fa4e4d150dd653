import { type ComponentType, createElement, useEffect } from 'react';
import { createLazyValue } from '#/lib/stores/createLazyValue';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { ErrorFallback } from '../ErrorFallback';
import { StartupSpinner } from '../StartupSpinner';

/** A screen for people who are new here. It waits for its own code, and for nothing of the signed-in app. */
export function createFirstRunScreen(load: () => Promise<ComponentType>) {
  const screen = createLazyValue(load);
  function FirstRunScreen() {
    const state = useExternalStore(screen);
    useEffect(() => screen.warm(), []);
    switch (state.at) {
      case 'ready':
        return createElement(state.value);
      case 'waiting':
        return <StartupSpinner />;
      case 'failed':
        return <ErrorFallback error={new Error('This page was not fetched.')} onRetry={screen.warm} />;
    }
  }
  return Object.assign(FirstRunScreen, { get: screen.get, fetchAhead: screen.getAhead });
}
