import type { GarminSendWorkoutRequestSportEnum } from '@corvanta/shared/src/api/valueSets/garminSendWorkoutRequestSportEnum.generated';
import type { GarminError, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';

/** Something to be sent to the person's watch. */
export type GarminJob =
  | {
      kind: 'workout';
      workoutId: string;
      /** YYYY-MM-DD, when it is planned for a day. */
      date: string | null;
      sport: GarminSendWorkoutRequestSportEnum | null;
    }
  | { kind: 'week'; items: readonly GarminWeekItem[] }
  | {
      kind: 'run' | 'runWeek';
      runs: readonly RunSession[];
      planId: string | null;
      maxHeartRate: number | null;
    }
  | { kind: 'route'; routeId: string };

export interface GarminWeekItem {
  workoutId: string;
  date: string;
}

export interface GarminJobOutcome {
  results: readonly GarminSendResult[];
  /** Set when a batch stopped early. */
  partial: { error: GarminError; notSent: number } | null;
}

/** The ids of all that it sends. */
export function garminJobItems(job: GarminJob): string[] {
  switch (job.kind) {
    case 'workout':
      return [job.workoutId];
    case 'week':
      return job.items.map(({ workoutId }) => workoutId);
    case 'run':
    case 'runWeek':
      return job.runs.map(({ id }) => id);
    case 'route':
      return [job.routeId];
  }
}

export const garminJobSize = (job: GarminJob) => garminJobItems(job).length;
