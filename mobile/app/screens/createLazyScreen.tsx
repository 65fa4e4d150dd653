import { type ComponentType, createElement } from 'react';
import { LazyContent } from './LazyContent';
import { createLazyValue } from '#/lib/stores/createLazyValue';

/** A screen whose code is fetched when it is first shown, and kept. `fetchAhead` has it at hand before that. */
export function createLazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Coming?: ComponentType,
) {
  const screen = createLazyValue(load);
  const LazyScreen = (props: Props) => (
    <LazyContent value={screen} Coming={Coming}>
      {(Screen) => createElement(Screen, props)}
    </LazyContent>
  );
  return Object.assign(LazyScreen, { warm: screen.warm, fetchAhead: screen.getAhead });
}
