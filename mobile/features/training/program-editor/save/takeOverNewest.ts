import { getWorkoutProgramById } from '@corvanta/shared/src/api/client/getWorkoutProgramById.generated';
import { joinProgramWeeks } from '@corvanta/shared/src/training/programs/editing/joinProgramWeeks';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { type OpenProgram, type OpenProgramStore, type ProgramDraft, toDraft } from '../openPrograms';

/** Reads a program as it is on the server. */
export type ReadProgram = (programId: string) => Promise<WorkoutProgram>;

const readOwnProgram: ReadProgram = async (programId) => (await getWorkoutProgramById(programId)).data;

/**
 * After another device has saved the program: puts what it changed into what is written here. Resolves to false when
 * both changed the same. Then all that is written here stays, and the next save counts.
 */
export async function takeOverNewest(
  store: OpenProgramStore,
  readProgram: ReadProgram = readOwnProgram,
): Promise<boolean> {
  const program = await readProgram(store.getSnapshot().program.workoutProgramId ?? '');
  const theirs = toDraft(program);
  const joined = joinDraft(store.getSnapshot(), theirs);
  store.update((open) => ({ ...open, program, saved: theirs, draft: joined ?? open.draft }));
  return joined !== null;
}

function joinDraft({ saved, draft }: OpenProgram, theirs: ProgramDraft): ProgramDraft | null {
  const title = joinText(saved.title, draft.title, theirs.title);
  const description = joinText(saved.description, draft.description, theirs.description);
  const level = joinText(saved.level, draft.level, theirs.level);
  const weeks = joinProgramWeeks(saved.weeks, draft.weeks, theirs.weeks);
  return title === null || description === null || level === null || weeks === null
    ? null
    : { title, description, level, weeks };
}

function joinText(before: string, mine: string, theirs: string): string | null {
  if (mine.trim() === before || mine.trim() === theirs) return theirs;
  return theirs === before ? mine : null;
}
