/*
 * Lists two gallery pages about training with others, each with its row's texts, icon and colour
 * and the component to open.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { PartnerWorkoutsPage } from './people/PartnerWorkoutsPage';
import { SquadsAndFeedPage } from './people/SquadsAndFeedPage';

const group = 'Training with people';

/**
 * An id travels as the route's parameter and is looked up across the whole gallery, so it must be
 * unique there.
 */
export const demos: readonly DemoScreen[] = [
  {
    id: 'a16-squads-and-feed',
    title: 'Better with people',
    subtitle: 'Share the journey with your people',
    icon: 'people-circle-outline',
    accent: '#EC4899',
    group,
    kind: 'value',
    component: SquadsAndFeedPage,
  },
  {
    id: 'a16-partner-workouts',
    title: 'Train with one person',
    subtitle: 'Train together while keeping your own pace',
    icon: 'phone-landscape-outline',
    accent: '#14B8A6',
    group,
    kind: 'value',
    component: PartnerWorkoutsPage,
  },
];
