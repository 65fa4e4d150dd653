import { registerSignOutCleanup } from '#/lib/session/userChange';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';
import { planThroneNotification } from './throneNotification';
import { readThroneTimer, secondsOf, type ThroneTimerState } from './throneTimer';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** The running timer outlives its screen and the app. */
export const throneTimer = createPersonalStore<ThroneTimerState | null>(
  null,
  personalJson('cv-throne-timer', readThroneTimer),
);

export function setThroneTimer(next: ThroneTimerState | null) {
  void throneTimer.update(() => next).catch(reportUnexpected);
  const planned = next?.endsAtMs
    ? { fireAtMs: next.endsAtMs, presetSeconds: secondsOf(next.presetIndex) }
    : null;
  void planThroneNotification(planned);
}

registerSignOutCleanup(() => setThroneTimer(null));
