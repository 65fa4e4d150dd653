/*
 * Adds up how much recent training still loads each muscle group and turns that into a status, a
 * set count and a percentage. Finished logs go in; each working exercise adds a load, reduced by
 * the decay for the time since its log ended, to the groups that it trains. The resulting scores
 * then get names and thumbnails, are sorted with the most rested first, and can be split into
 * sections by status. One list of statuses sets the order for both the sorting and the sections.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { MediaAsset } from '../../media/MediaAsset.ts';
import { findSubgroup, muscleGroupOf } from '../../body/muscles/muscleGroups.ts';
import { MUSCLE_GROUPS } from '../../body/muscles/muscleGroups.table.ts';
import { getRecoveryDecay } from '../optim/history.ts';
import { isMobility } from '../optim/profiles.ts';
import { clamp } from '../../utils/clamp.ts';
import { daysBetween, toLocalYmd } from '../../utils/localDay.ts';
import { countWorkingSetsServerRule } from '../workout/sets/countWorkingSets.ts';
import type { Workout } from '../workout/Workout.ts';
import { exerciseCodeOf, isCountableWorkoutExercise } from '../workout/workoutDataTypes.ts';
import { formatMuscleGroupShortName } from './muscleGroupTexts.ts';
import { type ExerciseMap, getExerciseTargetGroupWeights, weeklySetTargetOf } from './muscleTargets.ts';

export type MuscleRecoveryStatus = 'recovered' | 'recovering' | 'fatigued';

/** In the order in which they are listed. */
const STATUSES: readonly { status: MuscleRecoveryStatus; title: Phrase }[] = [
  { status: 'recovered', title: phrase('Recovered') },
  { status: 'recovering', title: phrase('Recovering') },
  { status: 'fatigued', title: phrase('Fatigued') },
];
/**
 * The position in STATUSES is the sort key, so reordering that list reorders the selection items
 * as well as the sections.
 */
const rankOf = (wanted: MuscleRecoveryStatus) => STATUSES.findIndex(({ status }) => status === wanted);

export interface MuscleRecoveryGroupScore {
  muscleGroupCode: string;
  status: MuscleRecoveryStatus;
  /** How strongly the group is still loaded. */
  intensityPercentage: number;
  /**
   * Counts whole sets, and only from exercises in which the group does the work; helping adds load
   * but no sets.
   */
  completedSetCount: number;
  /** 1 for yesterday evening, too. Null for a group that was never trained. */
  daysSinceLastWorked: number | null;
}

export interface MuscleRecoveryInput {
  /** Finished logs. */
  workouts: readonly Workout[];
  /**
   * Looked up with exerciseCodeOf, so the keys must have the form that it returns.
   */
  exercises: ExerciseMap;
  nowMs: number;
}

/** What an exercise of three sets adds to a muscle that does the work, and to one that helps: as the generator has it. */
const LOAD = { works: 0.45, helps: 0.09 };
/**
 * Three sets make one unit of volume, and the cap below is in those units: six sets give 2, and
 * nine sets give no more.
 */
const SETS_OF_AN_EXERCISE = 3;
const MOST_PER_EXERCISE = 2;
/** The load of the hardest day. */
const FULL_LOAD = 2.5;
/**
 * Both thresholds are compared with the raw load, not with the percentage. As 2.5 is full, 0.75
 * corresponds to 30 percent and 0.2 to 8 percent.
 */
const FATIGUED_FROM = 0.75;
const RECOVERING_FROM = 0.2;

/** How rested each muscle group is. What today's workout spares is never called rested here. */
export function buildMuscleRecoveryOverview({ workouts, exercises, nowMs }: MuscleRecoveryInput): {
  groupScores: MuscleRecoveryGroupScore[];
} {
  // Only groups with a weekly set target get an entry, and each of them appears in the result even
  // without any training.
  const groups = new Map(
    MUSCLE_GROUPS.filter(({ muscleGroupCode }) => weeklySetTargetOf(muscleGroupCode) > 0).map(
      ({ muscleGroupCode }) => [muscleGroupCode, { load: 0, sets: 0, workedAt: -Infinity }],
    ),
  );
  for (const { workoutLogEndedAt, workoutData = [] } of workouts) {
    const endedAt = Date.parse(workoutLogEndedAt ?? '');
    // Written as a negation so that a missing or unreadable end time, which parses to NaN, is
    // skipped along with logs that end after nowMs.
    if (!(endedAt <= nowMs)) continue;
    const decay = getRecoveryDecay(nowMs - endedAt);
    for (const entry of workoutData) {
      const sets = countWorkingSetsServerRule(entry.exerciseData);
      if (sets === 0 || !isCountableWorkoutExercise(entry)) continue;
      const exercise = exercises.get(exerciseCodeOf(entry));
      if (exercise && isMobility(exercise)) continue;
      const volume = Math.min(MOST_PER_EXERCISE, sets / SETS_OF_AN_EXERCISE);
      for (const [code, weight] of getExerciseTargetGroupWeights(exercise)) {
        const group = groups.get(code);
        if (!group) continue;
        // A weight of 1 marks a primary muscle. If a group is both primary and secondary in one
        // exercise, the higher weight has already won.
        const works = weight === 1;
        // With a decay of 1, two exercises of three sets that work the group add 0.45 each: 0.9 is
        // fatigued, at 36 percent intensity.
        group.load += decay * volume * (works ? LOAD.works : LOAD.helps);
        if (!works) continue;
        group.workedAt = Math.max(group.workedAt, endedAt);
        // Sets that have fully decayed no longer count, but workedAt above still remembers their
        // day.
        if (decay > 0) group.sets += sets;
      }
    }
  }
  const today = toLocalYmd(new Date(nowMs));
  return {
    groupScores: [...groups].map(([muscleGroupCode, { load, sets, workedAt }]) => ({
      muscleGroupCode,
      status: load >= FATIGUED_FROM ? 'fatigued' : load >= RECOVERING_FROM ? 'recovering' : 'recovered',
      intensityPercentage: Math.round(clamp(load / FULL_LOAD, 0, 1) * 100),
      completedSetCount: sets,
      daysSinceLastWorked: workedAt > 0 ? daysBetween(toLocalYmd(new Date(workedAt)), today) : null,
    })),
  };
}

export interface MuscleRecoverySelectionItem extends Omit<MuscleRecoveryGroupScore, 'intensityPercentage'> {
  muscleGroupName: string;
  shortName: string;
  thumbnailUrl: MediaAsset['fileUrl'];
  thumbnailFormat: MediaAsset['fileFormat'];
  recoveryPercentage: number;
}

/** The groups to choose from, the most rested first. */
export const buildMuscleRecoverySelectionItems = (
  input: MuscleRecoveryInput,
): MuscleRecoverySelectionItem[] => toSelectionItems(buildMuscleRecoveryOverview(input).groupScores);

/**
 * The intensity is taken out of each score here and comes back only as the recovery percentage.
 */
export const toSelectionItems = (
  scores: readonly MuscleRecoveryGroupScore[],
): MuscleRecoverySelectionItem[] =>
  scores
    .map(({ intensityPercentage, ...score }) => {
      const group = muscleGroupOf(score.muscleGroupCode);
      // The picture of a subgroup is preferred to that of the group itself.
      const thumbnail = (group && (findSubgroup(group) ?? group))?.muscleGroupThumbnail;
      const muscleGroupName = group?.muscleGroupName ?? score.muscleGroupCode;
      return {
        ...score,
        muscleGroupName,
        shortName: formatMuscleGroupShortName(muscleGroupName),
        thumbnailUrl: thumbnail?.fileUrl ?? null,
        thumbnailFormat: thumbnail?.fileFormat ?? null,
        recoveryPercentage: toRecoveryPercentage(score.status, intensityPercentage),
      };
    })
    .toSorted(
      (a, b) =>
        rankOf(a.status) - rankOf(b.status) ||
        b.recoveryPercentage - a.recoveryPercentage ||
        a.shortName.localeCompare(b.shortName),
    );

/** Each status has a range of its own. */
function toRecoveryPercentage(status: MuscleRecoveryStatus, intensity: number): number {
  // The clamps keep the ranges apart. A load of 0.75 is an intensity of 30, which gives 20 when
  // fatigued, while a recovering group just below it shows about 70.
  switch (status) {
    case 'recovered':
      return 100;
    case 'recovering':
      return clamp(100 - intensity, 55, 95);
    case 'fatigued':
      return clamp(50 - intensity, 5, 45);
  }
}

/**
 * Filtering keeps the sorted order within each section, and a status without groups gets no
 * section.
 */
export function buildMuscleRecoverySelectionSections(input: MuscleRecoveryInput) {
  const items = buildMuscleRecoverySelectionItems(input);
  return STATUSES.map(({ status, title }) => ({
    status,
    title,
    items: items.filter((item) => item.status === status),
  })).filter((section) => section.items.length > 0);
}
