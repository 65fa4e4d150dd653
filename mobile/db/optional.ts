import { addWaterForDate, getLocalDailyActivityByDate, upsertDailyMetricsForDates } from './dailyActivities';
import { getExercisePrediction, recordSequenceEdge } from './exercises/exerciseSequences';
import {
  markLocalProgramProgressDeleted,
  observeDeletedLocalProgramProgressIds,
  observeLocalProgramProgressDetailed,
  queryLocalProgramProgress,
  saveLocalProgramProgress,
} from './programs/programProgress';
import {
  applyWorkoutProgramSyncChanges,
  getLocalWorkoutProgramById,
  observeLocalWorkoutProgramById,
  observeLocalWorkoutPrograms,
  saveLocalWorkoutProgram,
} from './programs/workoutPrograms';
import { syncDatabase } from './sync/syncDatabase';
import { getSyncState, subscribeSyncState } from './sync/syncState';
import {
  getCurrentActiveLocalWorkout,
  getLocalWorkoutById,
  isWorkoutLocallyFinalized,
  observeCurrentActiveLocalWorkout,
  observeDeletedLocalWorkoutIds,
  observeFinishedLogs,
  observeLocalWorkoutById,
  observeLocalWorkoutsDetailed,
  observeUnsentLocalWorkoutIds,
  queryLocalWorkouts,
  queryLocalWorkoutsDetailed,
} from './workouts/localWorkouts';
import {
  changeLocalWorkout,
  isEditStored,
  markLocalWorkoutDeleted,
  markLocalWorkoutSyncedDeleted,
  saveLocalWorkout,
} from './workouts/saveLocalWorkout';
import { deduplicateLocalWorkouts } from './workouts/workoutMaintenance';

/** The functions through which features use workouts, programs, daily activities and sync. */
export const optional = {
  saveLocalWorkout,
  changeLocalWorkout,
  isEditStored,
  queryLocalWorkouts,
  queryLocalWorkoutsDetailed,
  observeLocalWorkoutsDetailed,
  observeLocalWorkoutById,
  getLocalWorkoutById,
  getCurrentActiveLocalWorkout,
  observeCurrentActiveLocalWorkout,
  observeDeletedLocalWorkoutIds,
  observeUnsentLocalWorkoutIds,
  observeFinishedLogs,
  isWorkoutLocallyFinalized,
  markLocalWorkoutDeleted,
  markLocalWorkoutSyncedDeleted,
  deduplicateLocalWorkouts,
  getLocalWorkoutProgramById,
  saveLocalWorkoutProgram,
  applyWorkoutProgramSyncChanges,
  observeLocalWorkoutPrograms,
  observeLocalWorkoutProgramById,
  saveLocalProgramProgress,
  queryLocalProgramProgress,
  observeLocalProgramProgressDetailed,
  observeDeletedLocalProgramProgressIds,
  markLocalProgramProgressDeleted,
  getLocalDailyActivityByDate,
  upsertDailyMetricsForDates,
  addWaterForDate,
  syncDatabase,
  getSyncState,
  subscribeSyncState,
  recordSequenceEdge,
  getExercisePrediction,
};
