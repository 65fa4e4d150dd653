import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';

/** Something in the library that has a page. */
export interface LibraryItem {
  kind: 'program' | 'workout';
  id: string;
}

export const libraryItemKey = ({ kind, id }: LibraryItem) => `${kind}-${id}`;

type LibraryProgress = Pick<
  ProgramProgress,
  'workoutProgramId' | 'remainingWorkouts' | 'lastCompletedWorkoutAt' | 'startedAt'
>;

interface Library {
  programs: readonly LibraryProgress[];
  firstWorkoutId?: string | null | undefined;
  coachProgramId?: string | null | undefined;
}

/** What the library shows until something is chosen: what the person most likely trains next. */
export function defaultLibraryItem({
  programs,
  firstWorkoutId,
  coachProgramId,
}: Library): LibraryItem | null {
  const coached = programs.find(({ workoutProgramId }) => workoutProgramId === coachProgramId);
  const running = programs.filter(({ remainingWorkouts }) => (remainingWorkouts ?? 0) > 0);
  const program = coached ?? trainedLast(running);
  if (program) return { kind: 'program', id: program.workoutProgramId };
  if (firstWorkoutId) return { kind: 'workout', id: firstWorkoutId };
  const ended = trainedLast(programs);
  return ended ? { kind: 'program', id: ended.workoutProgramId } : null;
}

/** Of two that were trained at the same time, the first. */
function trainedLast(programs: readonly LibraryProgress[]): LibraryProgress | undefined {
  const [latest] = programs
    .map((program) => ({ program, at: lastTrainedMs(program) }))
    .filter(({ at }) => at >= 0)
    .toSorted((a, b) => b.at - a.at);
  return latest?.program;
}

const lastTrainedMs = ({ lastCompletedWorkoutAt, startedAt }: LibraryProgress) =>
  Math.max(...[lastCompletedWorkoutAt, startedAt].map((text) => Date.parse(text ?? '') || -1));
