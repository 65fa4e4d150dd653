/*
 * Lists the gallery's two screens on points and progress, each with the texts of its entry and the
 * page that it opens.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { ProgressYouCanSeePage } from './gains/ProgressYouCanSeePage';
import { WhatAreGainsPage } from './gains/WhatAreGainsPage';

const group = 'Gains and progress';

/**
 * Each accent repeats the one that the page sets for itself, so a new colour has to go into both
 * places.
 */
export const demos: readonly DemoScreen[] = [
  {
    id: 'a14-what-are-gains',
    title: 'What are Gains',
    subtitle: 'Understand the score behind your activity',
    icon: 'trending-up-outline',
    accent: '#22C55E',
    group,
    kind: 'value',
    component: WhatAreGainsPage,
  },
  {
    id: 'a14-progress-you-can-see',
    title: 'Progress you can see',
    subtitle: 'See records, training volume and muscle balance',
    icon: 'stats-chart-outline',
    accent: '#0EA5E9',
    group,
    kind: 'value',
    component: ProgressYouCanSeePage,
  },
];
