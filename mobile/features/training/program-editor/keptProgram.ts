import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import { readKeptDraft } from '#/features/training/workout-editor/keptDraft';
import type { ProgramDraft } from './openPrograms';

/** Names a program's unsaved draft for when the app is closed. */
export const toKeptName = ({ workoutProgramId = 'new', updatedAt = '' }: WorkoutProgram) => ({
  name: workoutProgramId,
  version: updatedAt,
});

/** What was written of this program and not saved when the app was closed. */
export const readKeptProgram = (userId: string | undefined, program: WorkoutProgram) =>
  readKeptDraft<ProgramDraft>(userId ?? '', 'program', toKeptName(program));
