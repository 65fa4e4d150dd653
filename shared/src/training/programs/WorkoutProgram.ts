import type { CreatorProfile } from '../../account/CreatorProfile.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';
import type { TipTapNode } from '../../text/rich-text/tipTapNode.ts';
import type { Workout } from '../workout/Workout.ts';

/** A training program with its weeks, days and workouts. */
export interface WorkoutProgram {
  workoutProgramId?: string;
  programTitle?: string | null;
  /** A sentence or two, as cards show it. */
  programDescription?: string | null;
  /** What the program asks of a person: a document with headings. */
  programContentTipTapJson?: TipTapNode | null;
  /** The readable end of the program's public link. */
  programSlug?: string | null;
  programBackgroundImage?: MediaAsset | null;
  programExperienceLevel?: string | null;
  programTags?: string[] | null;
  totalWeeks?: number | null;
  totalDays?: number | null;
  totalViews?: number | null;
  ratingAverage?: number | null;
  ratingCount?: number | null;
  /** Null for a free one. */
  programPriceUSDCents?: number | null;
  publishedAt?: string | null;
  creatorProfile?: CreatorProfile | null;
  /** The author's user id. */
  createdBy?: string | null;
  /** The coach who has given this copy to the person who follows it. As long as the coaching lasts, only they change it. */
  coachUserId?: string | null;
  /** It belongs to the library that every server has. Nobody changes it, administrators included. */
  isBuiltIn?: boolean;
  updatedAt?: string;
  /** In any order; lists show programs without them. */
  programWeeks?: ProgramWeek[] | null;
}

export interface ProgramWeek {
  /** Weeks of the public library have none. */
  workoutProgramWeekId?: string;
  weekNumber?: number | null;
  weekTitle?: string | null;
  weekContent?: string | null;
  /** In any order. */
  workoutProgramDays?: Workout[] | null;
}
