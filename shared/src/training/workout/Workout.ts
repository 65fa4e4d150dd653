import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';

export type WorkoutType = 'Template' | 'ProgramDay' | 'Log';
export type ProgramDayType = 'Empty' | 'Workout' | 'Rest' | 'Cardio' | 'ActiveRecovery';

/**
 * A template, a day of a program or a logged session. It is the server's record as JSON: instants are ISO 8601
 * texts, durations whole seconds. Functions that change one return a copy.
 */
export interface Workout {
  workoutId?: string;
  workoutType?: WorkoutType;
  workoutTitle?: string | null;
  workoutDescription?: string | null;
  /** The readable end of the workout's public link. */
  workoutSlug?: string | null;
  /** In any order: readers sort by `exerciseOrder`. */
  workoutData?: WorkoutDataEntry[];
  workoutBackgroundImage?: MediaAsset | null;
  /** Sent when the cover changes. */
  workoutBackgroundImageId?: string;
  workoutMedia?: MediaAsset[];
  /** The page that an imported workout was made from. */
  workoutSourceUrl?: string | null;
  workoutSource?: { sourceCreatorProfile?: CreatorProfile | null } | null;
  creatorProfileId?: string;
  creatorProfile?: CreatorProfile | null;

  workoutLogStartedAt?: string | null;
  /** When the timer was last started or resumed, or null while it is paused. */
  workoutLogTimerStartedAt?: string | null;
  /** The seconds before the timer was last resumed. For a finished log, all of them. */
  workoutLogDuration?: number | null;
  /** Set once the log is finished. */
  workoutLogEndedAt?: string | null;
  /** The app paused the timer, not the user. */
  workoutLogAutoPaused?: boolean;
  /** The template or program day that a log was started from. */
  sourceWorkoutId?: string | null;

  workoutProgramId?: string | null;
  weekNumber?: number | null;
  dayNumber?: number | null;
  programDayType?: ProgramDayType | null;
  /** The exercise versions that a log started and ended with. */
  startingExerciseSerial?: string | null;
  finalExerciseSerial?: string | null;

  /** Only an explicit false hides a log from the feed. */
  showInFeed?: boolean;
  workoutAchievements?: WorkoutAchievement[] | null;
  userClaps?: number;
  totalClaps?: number;
  commentCount?: number;
  workoutSummary?: WorkoutSummary | null;
  workoutAnalytics?: { totalViews?: number; ratingAverage?: number | null } | null;
  muscleUsage?: MuscleUsage[] | null;
  pushupBattleResult?: PushupBattleResult | null;

  createdAt?: string;
  updatedAt?: string;
  /** The server version that this copy rests on. */
  serverUpdatedAt?: string | null;
  /** "start" while the server has not yet heard of the log's start. */
  syncAction?: string | null;
}

/** Totals from the server. Without them, readers compute totals from the entries. */
export interface WorkoutSummary {
  exerciseCount?: number;
  totalSets?: number;
  totalReps?: number;
  /** Kilograms. */
  totalVolume?: number;
  /** Seconds. */
  estimatedDuration?: number;
}

export interface MuscleUsage {
  muscleCode: string;
  targetPercentage?: number | null;
  isPrimary?: boolean;
}

/** A record or milestone that a log earned; further fields depend on its type. */
export interface WorkoutAchievement {
  achievementType: string;
  /** Missing if the whole workout achieved it. */
  exerciseCode?: string | null;
  measurementCode?: string | null;
  /** The unit of a value that is no measurement. */
  unit?: string | null;
  newValue?: number | null;
  previousValue?: number | null;
  /** The load of a record of repetitions, in kilograms. */
  weight?: number | null;
  setNumber?: number | null;
  [field: string]: unknown;
}

/** Who was invited to a battle, in the record of whoever invited them. */
export interface BattleSources {
  sourceSquadId?: string;
  sourceConversationId?: string;
  sourceTargetUserId?: string;
}

export interface PushupBattleResult extends BattleSources {
  roomId: string;
  version: 1 | 2;
  game?: 'ONE_MIN_MAX' | 'FLAPPY_BURN';
  participants: PushupBattleParticipant[];
}

export interface PushupBattleParticipant {
  id: string;
  name: string;
  reps: number;
  isFinal: boolean;
  score?: number;
  survivedMs?: number;
}
