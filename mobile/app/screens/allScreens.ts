import type { ComponentType } from 'react';
import type { MainTabParams, RootStackParams } from '#/shell/navigation/rootStackParams';
import { accountScreens, accountTabs } from '../routes/account';
import { activityScreens } from '../routes/activity';
import { generalScreens } from '../routes/general';
import { goalsScreens, goalsTabs } from '../routes/goals';
import { nutritionScreens, nutritionTabs } from '../routes/nutrition';
import { peopleScreens, peopleTabs } from '../routes/people';
import { trainingScreens, trainingTabs } from '../routes/training';
import { createLazyScreen } from './createLazyScreen';
import type { Route } from './route';

type LazyScreen = ComponentType & { warm: () => void };

const toScreens = <Name extends string>(routes: Record<Name, Route>) =>
  Object.fromEntries(
    Object.entries<Route>(routes).map(([name, { load }]) => [name, createLazyScreen(load)]),
  ) as Record<Name, LazyScreen>;

/** Every screen that covers the app. */
export const rootScreens: Record<Exclude<keyof RootStackParams, 'MainTabs'>, ComponentType> = toScreens({
  ...generalScreens,
  ...trainingScreens,
  ...nutritionScreens,
  ...goalsScreens,
  ...activityScreens,
  ...peopleScreens,
  ...accountScreens,
});

/** Every main tab, and what stands among them without a button. */
export const tabScreens: Record<keyof MainTabParams, LazyScreen> = toScreens({
  ...goalsTabs,
  ...trainingTabs,
  ...nutritionTabs,
  ...peopleTabs,
  ...accountTabs,
});
