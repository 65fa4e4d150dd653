import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type {
  CanonicalProgram,
  ProgramImportContent,
} from '@corvanta/shared/src/training/program-import/CanonicalProgram';
import type { ExerciseMatchGroup } from '@corvanta/shared/src/training/program-import/exerciseMatches';
import type { ProgramImportReviewSession } from '@corvanta/shared/src/training/program-import/reviewSession';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { WorkoutUrlImportEntry } from '@corvanta/shared/src/training/workout-import/WorkoutUrlImportEntry';

/** How far an import is. */
export type ImportWork =
  | { stage: 'idle'; problem: Phrase | null }
  | { stage: 'detecting' | 'program-importing' | 'generating' }
  | { stage: 'video-importing'; entry: WorkoutUrlImportEntry | null }
  | ProgramReview
  | ProgramMatching
  | { stage: 'done'; opens: ImportedPlace };

export const IDLE = { stage: 'idle', problem: null } as const satisfies ImportWork;

export type ImportedPlace =
  | { workoutId: string; importId?: string }
  | { programId: string; program: WorkoutProgram };

interface ProgramImport {
  /** Saved twice, it is one program. */
  importId: string;
  session: ProgramImportReviewSession;
  content: ProgramImportContent | null;
  /** It becomes a workout, and no program. */
  isWorkout: boolean;
  /** The exercise lists of earlier attempts, by their keys. */
  madeLists: Map<string, string>;
}

export interface ProgramReview extends ProgramImport {
  stage: 'reviewing';
  step: number;
  /** The exercises that were chosen before the person went back to a question. */
  earlier: readonly ExerciseMatchGroup[];
}

export interface ProgramMatching extends ProgramImport {
  stage: 'matching' | 'finalizing';
  program: CanonicalProgram;
  groups: readonly ExerciseMatchGroup[];
  problem: Phrase | null;
  /** The items that stand in the way. */
  conflictIds: readonly string[];
}
