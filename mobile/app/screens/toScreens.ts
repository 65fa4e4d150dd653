import { createLazyScreen } from './createLazyScreen';
import type { Route } from './route';

export type LazyScreen = ReturnType<typeof createLazyScreen<object>>;

export const toScreens = <Name extends string>(routes: Record<Name, Route>) =>
  Object.fromEntries(
    Object.entries<Route>(routes).map(([name, { load }]) => [name, createLazyScreen(load)]),
  ) as Record<Name, LazyScreen>;
