/*
 * Lists the gallery's two screens on the exercise library, each with the texts of its entry and
 * the page that it opens. Both share one group and one accent.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { LibraryTourPage } from './library/LibraryTourPage';
import { SwapAnythingPage } from './library/SwapAnythingPage';

const group = 'The exercise library';
/**
 * LibraryTourPage sets the same colour for itself, so change both together.
 */
const accent = '#F0A400';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a12-library-tour',
    title: 'Every exercise, explained',
    subtitle: 'Exercise demos, instructions and muscle guides',
    icon: 'library-outline',
    accent,
    group,
    kind: 'value',
    component: LibraryTourPage,
  },
  {
    id: 'a12-swap-anything',
    title: 'Swap anything, keep the session',
    subtitle: 'Find alternatives that fit your equipment',
    icon: 'swap-horizontal',
    accent,
    group,
    kind: 'value',
    component: SwapAnythingPage,
  },
];
