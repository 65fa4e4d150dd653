import type { DemoScreen } from '../kit/DemoScreen';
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
];
