import type { ThumbnailJobsStateEnum } from '../../api/valueSets/thumbnailJobsStateEnum.generated.ts';
import type { WorkoutUrlImportEntryConversionStatusEnum } from '../../api/valueSets/workoutUrlImportEntryConversionStatusEnum.generated.ts';
import type { WorkoutUrlImportEntrySourceEnum } from '../../api/valueSets/workoutUrlImportEntrySourceEnum.generated.ts';

/** How far the server is with making a workout of a linked video. */
export interface WorkoutUrlImportEntry {
  workoutImportEntryId: string;
  source: WorkoutUrlImportEntrySourceEnum;
  conversionStatus: WorkoutUrlImportEntryConversionStatusEnum;
  /** The worker's current step. */
  workerStage?: string | null;
  /** From 0 to 100. */
  conversionProgress?: number | null;
  createdWorkoutIds?: string[] | null;
  /** What a finished import refers to in place of a new workout. */
  sourceReferenceId?: string | null;
  thumbnailJobs?: { state: ThumbnailJobsStateEnum }[] | null;
  /** Why it stopped, for the person who pasted the link. */
  errorMessage?: string | null;
}
