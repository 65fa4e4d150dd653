import type { ComponentType } from 'react';
import { createLazyScreen } from './createLazyScreen';
import type { Route } from './route';

export type LazyScreen = ReturnType<typeof createLazyScreen<object>>;

export const toScreens = <Name extends string>(routes: Record<Name, Route>, Coming?: ComponentType) =>
  Object.fromEntries(
    Object.entries<Route>(routes).map(([name, { load }]) => [name, createLazyScreen(load, Coming)]),
  ) as Record<Name, LazyScreen>;
