import type { UserInfo } from '../../account/UserInfo.ts';
import type { ProgramProgress } from './ProgramProgress.ts';
import type { WorkoutProgram } from './WorkoutProgram.ts';

/** The server's engagement statuses for programs that are not being followed, as numbers and as words. */
const INACTIVE_STATUSES: ReadonlySet<number | string> = new Set([
  0,
  1,
  5,
  6,
  'notstarted',
  'viewed',
  'completed',
  'abandoned',
]);

export const getProgramProgressProgramId = (progress: ProgramProgress): string =>
  progress.workoutProgramId?.trim() || progress.workoutProgram?.workoutProgramId?.trim() || '';

/** The person is in the middle of the program. */
export function isActiveProgramProgress(progress: ProgramProgress): boolean {
  if (!getProgramProgressProgramId(progress)) return false;
  const status = progress.programEngagementStatus ?? progress.engagementStatus ?? progress.status;
  const plain = typeof status === 'string' ? status.replace(/[\s_-]/g, '').toLowerCase() : status;
  if (plain != null && INACTIVE_STATUSES.has(plain)) return false;
  if (progress.programEndDate?.trim()) return false;
  return Boolean(
    progress.nextWorkoutId?.trim() ||
    progress.nextWorkout?.workoutId?.trim() ||
    (progress.remainingDays ?? 0) > 0 ||
    (progress.remainingWorkouts ?? 0) > 0,
  );
}

export function findActiveProgramProgress(
  programId: string | null | undefined,
  records: readonly ProgramProgress[],
): ProgramProgress | undefined {
  const id = programId?.trim();
  if (!id) return undefined;
  return records.find((one) => getProgramProgressProgramId(one) === id && isActiveProgramProgress(one));
}

/** Its author and administrators may. */
export function canEditProgram(
  program: WorkoutProgram | null | undefined,
  user: UserInfo | null | undefined,
): boolean {
  if (!program || !user) return false;
  const ownProfile = user.creatorProfile?.creatorProfileId || user.creatorProfileId;
  return Boolean(
    user.roles?.includes('Admin') ||
    (ownProfile && ownProfile === program.creatorProfile?.creatorProfileId) ||
    (user.userId && user.userId === program.createdBy),
  );
}
