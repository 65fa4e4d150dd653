import type { GuidedRunResult } from './GuidedRun.ts';

/**
 * Whether a run counts as its planned session: from half of the planned time on. Who skips the warm-up has run it, too, and
 * who gave up after a minute has not.
 */
export const isSessionRun = ({
  plannedSeconds,
  completedSeconds,
}: Pick<GuidedRunResult, 'plannedSeconds' | 'completedSeconds'>) => !(completedSeconds * 2 < plannedSeconds);
