import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getT } from '#/lib/localization/chosenLanguage';
import type { QuickAction } from '#/platform/quick-actions/quickAction';
import { setQuickActions } from '#/platform/quick-actions/quickActions';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const QUICK_ACTION_NEW_WORKOUT = 'new_workout';
export const QUICK_ACTION_INTERVAL_TIMER = 'interval_timer';

export const QUICK_ACTIONS: readonly (Omit<QuickAction, 'title'> & { title: Phrase })[] = [
  {
    id: QUICK_ACTION_NEW_WORKOUT,
    title: phrase('New Workout'),
    icon: 'symbol:plus.circle',
    params: { href: 'corvanta://workout' },
  },
  {
    id: QUICK_ACTION_INTERVAL_TIMER,
    title: phrase('Interval Timer'),
    icon: 'symbol:timer',
    params: { href: 'corvanta://interval-timer' },
  },
];

/** Some phones refuse them, and the app works without. */
export function registerQuickActions() {
  const t = getT();
  setQuickActions(QUICK_ACTIONS.map((action) => ({ ...action, title: t(action.title) }))).catch(
    reportUnexpected,
  );
}
