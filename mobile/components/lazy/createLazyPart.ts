import { type ComponentType, createElement, useEffect } from 'react';
import { keepTrying } from '#/lib/retry/keepTrying';
import { createLazyValue } from '#/lib/stores/createLazyValue';
import { useExternalStore } from '#/lib/stores/useExternalStore';

const RETRY_MS = 3000;

/**
 * A part of a screen whose code is fetched when it is first shown, or ahead of that with `fetchAhead`. React's `lazy` would
 * show a placeholder for 300 ms where the code is there already, and would not try again after a lost connection.
 */
export function createLazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  // It may use hooks, and so it is a component of its own.
  placeholder: ComponentType<Props> = () => null,
) {
  const part = createLazyValue(() => keepTrying(load, RETRY_MS));
  function LazyPart(props: Props) {
    const state = useExternalStore(part);
    useEffect(() => part.warm(), []);
    return createElement(state.at === 'ready' ? state.value : placeholder, props);
  }
  return Object.assign(LazyPart, { fetchAhead: part.getAhead, warm: part.warm });
}
