/*
 * Lists two demo screens as data, each pairing an id, texts and an icon with the component to
 * render. Both entries share one group and one accent, so changing either constant changes both.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { FirstWeekRevealDemo } from './first-plan/FirstWeekRevealDemo';
import { GoalShapingDemo } from './first-plan/GoalShapingDemo';

const group = 'Your first plan';
const accent = '#FFBF00';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a01-goal-shaping',
    title: 'Goal shaping',
    subtitle: 'Choose your goals and see the plan respond',
    icon: 'options-outline',
    accent,
    group,
    component: GoalShapingDemo,
  },
  {
    id: 'a01-first-week-reveal',
    title: 'First week reveal',
    subtitle: 'A clear, manageable first week',
    icon: 'calendar-outline',
    accent,
    group,
    component: FirstWeekRevealDemo,
  },
];
