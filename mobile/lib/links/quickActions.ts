import type { QuickAction } from '#/platform/quick-actions/quickAction';
import { setQuickActions } from '#/platform/quick-actions/quickActions';

export const QUICK_ACTION_NEW_WORKOUT = 'new_workout';
export const QUICK_ACTION_INTERVAL_TIMER = 'interval_timer';

export const QUICK_ACTIONS: readonly QuickAction[] = [
  {
    id: QUICK_ACTION_NEW_WORKOUT,
    title: 'New Workout',
    icon: 'symbol:plus.circle',
    params: { href: 'corvanta://workout' },
  },
  {
    id: QUICK_ACTION_INTERVAL_TIMER,
    title: 'Interval Timer',
    icon: 'symbol:timer',
    params: { href: 'corvanta://interval-timer' },
  },
];

/** The app runs without them where the phone refuses. */
export const registerQuickActions = () => void setQuickActions(QUICK_ACTIONS).catch(() => {});
