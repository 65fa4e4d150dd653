import { isYmd } from '../../../utils/localDay.ts';
import type { ProgramTimeOff } from '../programTimeOff.ts';

/** Where a coach's client stands in a program, as the client's preview tells it. */
export interface ClientProgramProgress {
  workoutProgramId: string;
  startedAt?: string | null;
  lastCompletedAt?: string | null;
  lastCompletedDay?: number | null;
  programTimeOff?: ProgramTimeOff | null;
}

export interface ClientCompletedLog {
  /** The template or program day that it was logged from. */
  sourceWorkoutId?: string | null;
  /** YYYY-MM-DD, where the client is. */
  localDate?: string | null;
}

export interface ProgressionClientPreview {
  day?: string | null;
  timeZone?: string | null;
  programProgress?: readonly ClientProgramProgress[] | null;
  detail?: { progress?: { recentWorkouts?: readonly ClientCompletedLog[] | null } | null } | null;
}

/** Whose progress the days are dated for. */
export type ProgressionEnrollment =
  | { kind: 'template' }
  | { kind: 'loading' }
  | {
      kind: 'client';
      /** The client's calendar day. */
      day: string;
      timeZone?: string | null | undefined;
      progress?: ClientProgramProgress | undefined;
      completedLogs: readonly ClientCompletedLog[];
    };

interface EnrollmentSource {
  coachingClientId?: string | null | undefined;
  programId: string;
  preview?: ProgressionClientPreview | null | undefined;
}

export function progressionEnrollment({
  coachingClientId,
  programId,
  preview,
}: EnrollmentSource): ProgressionEnrollment {
  if (!coachingClientId) return { kind: 'template' };
  if (!isYmd(preview?.day)) return { kind: 'loading' };
  return {
    kind: 'client',
    day: preview.day,
    timeZone: preview.timeZone,
    progress: preview.programProgress?.find((one) => one.workoutProgramId === programId),
    completedLogs: preview.detail?.progress?.recentWorkouts ?? [],
  };
}
