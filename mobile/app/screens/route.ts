import type { ComponentType } from 'react';
import type { MainTabParams, RootStackParams } from '#/shell/navigation/rootStackParams';

/** A screen and its address, if it has one. */
export interface Route {
  /** Names its parameters: "e/:exerciseCode". */
  path?: string;
  /** More addresses that lead here. */
  alias?: string[];
  /** Opens for people who aren't signed in, too. */
  isForGuests?: true;
  /** Fetches the screen's code when it is first opened. The screen reads its parameters with `useRootRouteParams`. */
  load: () => Promise<ComponentType>;
}

export type TabRoutes = { [Name in keyof MainTabParams]?: Route };
export type RootScreenName = Exclude<keyof RootStackParams, 'MainTabs'>;
export type ScreenRoutes = { [Name in RootScreenName]?: Route };
