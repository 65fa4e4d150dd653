/*
 * Lists the two food screens for the gallery, each with its texts, icon and page component, under
 * one shared group and accent.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { KitchenPage } from './fuel/KitchenPage';
import { LoggingExplainedPage } from './fuel/LoggingExplainedPage';

const group = 'Fuel';
/**
 * Both pages set the same colour for themselves, so a change here doesn't reach them.
 */
const accent = '#2FBF71';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a15-logging-explained',
    title: 'Logging without the chore',
    subtitle: 'Simple ways to track food and macros',
    icon: 'restaurant-outline',
    accent,
    group,
    kind: 'value',
    component: LoggingExplainedPage,
  },
  {
    id: 'a15-kitchen',
    title: 'Corvanta Kitchen',
    subtitle: 'Recipes, meal plans and shopping lists',
    icon: 'book-outline',
    accent,
    group,
    kind: 'value',
    component: KitchenPage,
  },
];
