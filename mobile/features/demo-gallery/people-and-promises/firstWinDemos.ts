/*
 * Lists two first-win screens as read-only gallery entries, each holding its component as a
 * reference that is not rendered here. Both take the same group string and the accent that
 * TempoBar exports, so changing either value changes both entries.
 */
import type { DemoScreen } from '../kit/DemoScreen';
import { FirstWinMomentDemo } from './first-win/FirstWinMomentDemo';
import { SixtySecondWinDemo } from './first-win/SixtySecondWinDemo';
import { ACCENT } from './first-win/TempoBar';

const group = 'Your first win';

export const demos: readonly DemoScreen[] = [
  {
    id: 'a07-sixty-second-win',
    title: 'Sixty second win',
    subtitle: 'Try logging your first set',
    icon: 'stopwatch-outline',
    accent: ACCENT,
    group,
    component: SixtySecondWinDemo,
  },
  {
    id: 'a07-first-win-moment',
    title: 'First win moment',
    subtitle: 'Celebrate your first step and choose the next',
    icon: 'sparkles',
    accent: ACCENT,
    group,
    component: FirstWinMomentDemo,
  },
];
