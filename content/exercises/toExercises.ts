import { getEquipmentGroupCode } from '@corvanta/shared/src/training/equipment/equipment';
import type { EquipmentCode } from '@corvanta/shared/src/training/equipment/equipment.table';
import type {
  Exercise,
  ExerciseMedia,
  ExerciseMuscle,
} from '@corvanta/shared/src/training/exercises/Exercise';
import type { ExerciseTagCode } from '@corvanta/shared/src/training/exercises/exerciseTags.table';
import { EXERCISE_TYPES } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { PUBLISHED } from '@corvanta/shared/src/training/exercises/publishedStatuses.table';
import { findMuscleGroup } from '@corvanta/shared/src/body/muscles/muscleGroups';
import {
  type ExerciseFamily,
  type ExerciseSource,
  MUSCLE_BY_NAME,
  type MuscleName,
  type MuscleShares,
} from './source.ts';

const LOCALE = 'en-US';
/** When the catalogue was first published. */
const SINCE = '2026-01-05T09:00:00.000Z';
const MOST_RECOMMENDED = 4;
const MOST_RELATED = 8;

interface Entry {
  code: string;
  source: ExerciseSource;
  family: ExerciseFamily;
}

/** The server's records of everything in the tables, the most common first. */
export function toExercises(
  families: readonly ExerciseFamily[],
  mediaOf: (exerciseCode: string) => ExerciseMedia[],
): Exercise[] {
  const entries = families
    .flatMap((family) => Object.entries(family).map(([code, source]): Entry => ({ code, source, family })))
    .sort((a, b) => b.source.popularity - a.source.popularity);
  return entries.map((entry) => toExercise(entry, entries, mediaOf(entry.code)));
}

function toExercise(entry: Entry, entries: readonly Entry[], exerciseMedia: ExerciseMedia[]): Exercise {
  const {
    name,
    also = [],
    type = 'WEIGHT_AND_REPS',
    needs = [],
    uses = [],
    popularity,
    steps,
  } = entry.source;
  const measurements = EXERCISE_TYPES.find((row) => row.exerciseTypeCode === type);
  const alike = findAlike(entry, entries);
  return {
    exerciseCode: entry.code,
    exerciseName: name,
    exerciseTranslations: [name, ...also].map((exerciseName, index) => ({
      localeCode: LOCALE,
      exerciseName,
      isPrimary: index === 0,
    })),
    exerciseTypeCode: type,
    publishStatusCode: PUBLISHED,
    popularityRating: popularity,
    exerciseMuscles: toMuscles(entry),
    exerciseEquipment: {
      required: needs.map((choice) => [...choice]),
      optional: uses.map((choice) => [...choice]),
    },
    exerciseTags: toTags(entry.source),
    exerciseMeasurements: [...(measurements?.exerciseTypeExerciseMeasurements ?? [])],
    exerciseInstructions: [{ localeCode: LOCALE, steps: [...steps] }],
    recommendedExerciseCodes: alike.slice(0, MOST_RECOMMENDED),
    relatedExerciseCodes: alike.slice(MOST_RECOMMENDED, MOST_RECOMMENDED + MOST_RELATED),
    ...(exerciseMedia.length > 0 && { exerciseMedia }),
    createdAt: SINCE,
    updatedAt: SINCE,
  };
}

/** What can stand in for an exercise: first the same movement for the same muscle, then one of both. */
function findAlike({ code, source, family }: Entry, entries: readonly Entry[]): string[] {
  const likeness = (other: Entry) =>
    Number(other.family === family) * 2 + Number(mainMuscle(other.source) === mainMuscle(source));
  return entries
    .filter((other) => other.code !== code && likeness(other) > 0)
    .sort((a, b) => likeness(b) - likeness(a))
    .map((other) => other.code);
}

const mainMuscle = ({ works }: ExerciseSource) => Object.keys(works)[0] as MuscleName;

function toMuscles({ code, source: { works, helps = {} } }: Entry): ExerciseMuscle[] {
  const toRows = (shares: MuscleShares, isPrimary: boolean) =>
    Object.entries(shares).map(([name, targetPercentage]) => ({
      muscleCode: MUSCLE_BY_NAME[name as MuscleName],
      isPrimary,
      targetPercentage,
    }));
  const muscles = [...toRows(works, true), ...toRows(helps, false)];
  const total = muscles.reduce((sum, { targetPercentage }) => sum + targetPercentage, 0);
  if (total !== 100) throw new Error(`The muscles of ${code} do ${total} percent of its work.`);
  return muscles;
}

/** What is a day's split, what can be done at home and what runs on a machine follows from the rest. */
function toTags(source: ExerciseSource): ExerciseTagCode[] {
  const { needs = [], tags = [] } = source;
  const group = findMuscleGroup(MUSCLE_BY_NAME[mainMuscle(source)])?.muscleGroupCode ?? '';
  const isStrength = !tags.some((tag) => NO_STRENGTH.includes(tag));
  const needsAny = (groups: readonly string[]) =>
    needs.some((choice) => choice.every((code) => groups.includes(getEquipmentGroupCode(code))));
  const isOutdoors = WAYS.includes(source.type);
  const found: [ExerciseTagCode, boolean][] = [
    ['BODYWEIGHT_ONLY', needs.length === 0 && !isOutdoors],
    ['HOME_EXERCISE', !isOutdoors && needs.every((choice) => choice.some((code) => AT_HOME.has(code)))],
    ['ABS_CORE', isStrength && group === 'CORE'],
    ['PUSH_SPLIT', isStrength && (PUSH.includes(group) || isPushedShoulder(source, group))],
    [
      'PULL_SPLIT',
      isStrength && (PULL.includes(group) || (group === 'SHOULDERS' && !isPushedShoulder(source, group))),
    ],
    ['LEGS_SPLIT', isStrength && LEGS.includes(group)],
    ['MACHINE', needsAny(['MACHINES'])],
    ['PLATE_LOADED', needsAny(['BARBELLS'])],
  ];
  return [...new Set([...tags, ...found.flatMap(([tag, holds]) => (holds ? [tag] : []))])];
}

/** What is done over a distance needs room, and seldom a home. */
const WAYS: readonly (ExerciseSource['type'] | undefined)[] = [
  'DISTANCE_AND_DURATION',
  'LAPS_AND_DISTANCE',
  'SPEED_AND_DISTANCE',
];
const NO_STRENGTH: readonly ExerciseTagCode[] = ['STRETCHING', 'YOGA', 'MOBILITY', 'CARDIO'];
const PUSH = ['CHEST', 'TRICEPS'];
const PULL = ['BACK', 'BICEPS', 'TRAPEZIUS', 'FOREARMS'];
const LEGS = ['QUADS', 'HAMSTRINGS', 'GLUTES_AND_HIPS', 'CALVES_SHINS', 'HIP_ABDUCTORS', 'HIP_ADDUCTORS'];

/** The back of the shoulder is trained with the back. */
const isPushedShoulder = (source: ExerciseSource, group: string) =>
  group === 'SHOULDERS' && ['frontDelts', 'sideDelts'].includes(mainMuscle(source));

/** What people keep in a living room or a garage corner. */
const AT_HOME: ReadonlySet<EquipmentCode> = new Set<EquipmentCode>([
  'AB_ROLLER',
  'ADJUSTABLE_BENCH',
  'ANKLE_WEIGHTS',
  'BOSU_OR_BALANCE_BALL',
  'CHAIR',
  'DIP_BARS',
  'DUMBBELLS',
  'EXERCISE_MAT',
  'FLAT_BENCH',
  'FOAM_ROLLER',
  'GYMNASTIC_RINGS',
  'INCLINE_BENCH',
  'JUMP_ROPE',
  'KETTLEBELLS',
  'MEDICINE_BALL',
  'MINI-LOOP_BANDS',
  'PLYOMETRIC_BOX',
  'PULL_UP_BAR',
  'PUSH_UP_BARS',
  'RESISTANCE_BANDS',
  'SUSPENSION_TRAINER',
  'TOWEL',
  'WEIGHTED_VEST',
  'YOGA_BLOCK',
]);
