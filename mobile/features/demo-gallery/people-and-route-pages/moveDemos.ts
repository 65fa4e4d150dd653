/*
 * Lists two gallery pages, each with the texts and the icon for its row and the component that
 * draws it.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { EveryMovementPage } from './move/EveryMovementPage';
import { RoutesAndRecordingPage } from './move/RoutesAndRecordingPage';

/**
 * The gallery gathers pages by this exact string, so sharing it keeps both under one heading.
 */
const group = 'Move';
const accent = '#FF6B4A';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a17-every-kind-of-movement',
    title: 'Every kind of movement',
    subtitle: 'Keep every kind of activity in one history',
    icon: 'walk-outline',
    accent,
    group,
    kind: 'value',
    component: EveryMovementPage,
  },
  {
    id: 'a17-routes-and-recording',
    title: 'Routes and recording',
    subtitle: 'Record outdoor sessions and revisit your routes',
    icon: 'navigate-outline',
    accent,
    group,
    kind: 'value',
    component: RoutesAndRecordingPage,
  },
];
