import type { RunSession } from './RunPlan.ts';

/** A session of a run plan, run with a coach in the ear. */
export interface GuidedRun {
  /** Of the plan, without what its runner has reported. */
  planKey: string;
  /** The person who started it. */
  ownerId: string;
  run: RunSession;
  skippedSeconds: number;
  /** The places of the skipped steps, in the order skipped. */
  skippedSteps: readonly number[];
  /** Of a plan that the server keeps. */
  userRunningPlanId?: string;
}

/** What came of it, kept with the recorded run. */
export interface GuidedRunResult {
  planKey: string;
  userRunningPlanId?: string;
  ownerId: string;
  sessionId: string;
  /** YYYY-MM-DD */
  scheduledDate: string;
  title: string;
  plannedSeconds: number;
  completedSeconds: number;
  /** How many. */
  skippedSteps: number;
  /** To the end, without skipping. */
  completed: boolean;
}
