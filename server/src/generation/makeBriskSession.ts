import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { createWorkoutData } from '@corvanta/shared/src/workout/createWorkoutData';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';
import { BRISK, goRound, WORK_SECONDS } from './goRound.ts';
import { planOne } from './planByWords.ts';
import { withScheme } from './words/changeEffort.ts';
import { PLAY, SWEAT } from './words/wishWords.ts';
import type { Maker } from './words/Maker.ts';
import { HEAVIEST_JUMPER_KG, LATEST_JUMP_AGE } from './words/isUnsteady.ts';
import type { Callings, Machine } from './words/readCallings.ts';

/** What stands at the stations of a round: of each, the first that suits the person. */
const STATIONS: readonly (readonly string[])[] = [
  ['GOBLET.SQUAT', 'BODYWEIGHT.SQUAT', 'GLUTE.BRIDGE', 'STANDING.GLUTE.KICKBACK'],
  ['KETTLEBELL.SWING', 'DUMBBELL.SWING', 'JUMPING.JACK', 'STEP.JACK'],
  ['PUSH-UP', 'WALL.PUSH-UP'],
  ['JUMP.ROPE', 'HIGH.KNEES', 'MARCHING.IN.PLACE'],
  ['KETTLEBELL.ROW', 'TWO.ARM.DUMBBELL.ROW', 'MOUNTAIN.CLIMBER', 'STANDING.KNEE.TO.ELBOW.CRUNCH'],
  ['SHADOWBOXING'],
  ['BODYWEIGHT.REVERSE.LUNGE', 'BODYWEIGHT.GOOD.MORNING'],
  ['SKATER.JUMP', 'DANCING'],
];
/** Children are animals before they do exercises. */
const GAMES: readonly (readonly string[])[] = [
  ['BEAR.CRAWL', 'DANCING'],
  ['FROG.JUMP', 'BODYWEIGHT.SUMO.SQUAT'],
  ['CRAB.WALK', 'SHADOWBOXING'],
  ['SHUTTLE.RUN', 'STEP.JACK'],
  ['INCHWORM', 'STANDING.KNEE.TO.ELBOW.CRUNCH'],
  ['JUMPING.JACK', 'MARCHING.IN.PLACE'],
];
/** A race is trained for with what stands in its way, whatever is there of it. */
const RACE: readonly (readonly string[])[] = [
  ['ROWING', 'JUMP.ROPE', 'HIGH.KNEES'],
  ['SLED.PUSH', 'STEP.UP'],
  ['BURPEE'],
  ['WALL.BALL', 'GOBLET.SQUAT', 'JUMP.SQUAT'],
  ['FARMERS.CARRY', 'BEAR.CRAWL'],
  ['WALKING.LUNGE', 'BODYWEIGHT.WALKING.LUNGE'],
  ['SLED.PULL', 'TWO.ARM.DUMBBELL.ROW', 'MOUNTAIN.CLIMBER'],
  ['SHUTTLE.RUN'],
];
const RACES = /\bhyrox\b|\bsleds?\b/i;
/** Whoever begins pushes up from the knees. */
const FIRST_FORMS: Readonly<Record<string, string>> = { 'PUSH-UP': 'KNEE.PUSH-UP' };

/** In the time of one station. */
const REPS: Readonly<Record<string, number>> = { Beginner: 12, Advanced: 20 };
const USUAL_REPS = 15;
export const LEAST_STATIONS = 4;
const MOST_STATIONS = 8;
const MINUTES_A_STATION = 5;
/** Nobody goes on like this for as long as with weights. */
const USUAL_MINUTES = 25;

/** Nobody walks from one thing to the next in each round. */
const FITS_ROUND = /^(?:EXERCISE_MAT|CHAIR|TOWEL|JUMP_ROPE|KETTLEBELLS|DUMBBELLS)?$/;

/** What lands on the feet, or runs. */
export const isJump = ({ exerciseCode }: Exercise) => /JUMP|HIGH\.KNEES|CLIMBER|SHUTTLE/.test(exerciseCode);

const INTERVALS = /\b(?:hiit|tabata|emom|amrap|metcon)\b/i;

/** Whether somebody wants to get out of breath, with all of the body and hardly anything to lift. */
export function isBrisk({ words, machine, called }: Callings, said: string): boolean {
  const { gymChoice = 'gym', customEquipment = [], grouping, goal } = words.wishes;
  const hasLittle =
    gymChoice === 'custom'
      ? customEquipment.every((code) => FITS_ROUND.test(code) || code === machine?.equipment)
      : gymChoice !== 'gym';
  // "30 minutes on the rower" is nothing else.
  const isForMachine = machine !== null && machine.exerciseCode !== 'JUMP.ROPE';
  const isWhole = (words.split ?? 'fullBody') === 'fullBody' && words.buckets.length === 0;
  if (RACES.test(said)) return isWhole;
  return (
    isWhole &&
    hasLittle &&
    ((grouping === 'circuits' && (said.includes(SWEAT) || INTERVALS.test(said))) ||
      // Without a weight, fat is lost by moving.
      (goal === 'muscleTone' && gymChoice === 'bodyweight') ||
      (words.kind === 'cardio' && !isForMachine)) &&
    words.wanted.length === 0 &&
    called.length === 0
  );
}

/** Rounds without a pause to speak of, for the whole time. */
export function makeBriskSession(
  maker: Maker,
  wishes: Partial<WorkoutWishes>,
  unwanted: readonly Exercise[],
  { said, machine }: { said: string; machine: Machine | null },
  t: Translate,
) {
  const { durationMinutes = USUAL_MINUTES } = wishes;
  const { experienceLevel, age, weightKg } = maker.person.privateMeta ?? {};
  const reps = REPS[experienceLevel ?? ''] ?? USUAL_REPS;
  const canJump = (age ?? 0) < LATEST_JUMP_AGE && (weightKg ?? 0) < HEAVIEST_JUMPER_KG;
  const count = clamp(Math.round(durationMinutes / MINUTES_A_STATION) + 1, LEAST_STATIONS, MOST_STATIONS);
  const allowed = new Map(
    maker.sources.exercises
      .filter((one) => !unwanted.includes(one) && isThere(one, wishes))
      .filter((one) => canJump || !isJump(one))
      .map((one) => [one.exerciseCode, one]),
  );
  // A rower that is named is a station like the others.
  const first = machine && machine.exerciseCode !== 'JUMP.ROPE' ? [[machine.exerciseCode]] : [];
  const lines = RACES.test(said) ? RACE : said.includes(PLAY) ? GAMES : STATIONS;
  const chosen = [...first, ...lines]
    .flatMap((forms) => {
      const suited = forms.map((code) => (experienceLevel === 'Beginner' && FIRST_FORMS[code]) || code);
      return suited.flatMap((code) => allowed.get(code) ?? []).slice(0, 1);
    })
    .slice(0, count);
  const stations = [...new Set(chosen)].map((exercise) => planStation(maker, exercise, reps));
  return {
    workoutTitle: t('Full Body'),
    workoutData: goRound(stations, { minutes: durationMinutes }, BRISK),
  };
}

const isThere = (
  { exerciseEquipment }: Exercise,
  { gymChoice = 'gym', customEquipment = [] }: Partial<WorkoutWishes>,
) =>
  gymChoice === 'gym' ||
  (exerciseEquipment?.required ?? []).every((choice) =>
    choice.some((code) => customEquipment.includes(code)),
  );

function planStation(maker: Maker, exercise: Exercise, reps: number): WorkoutDataEntry {
  const measurements = exercise.exerciseMeasurements ?? [];
  if (measurements.includes('WEIGHT') && measurements.includes('REPS'))
    return withScheme(planOne(maker, exercise), `1x${reps}`, maker.person.measurementSystem);
  const entry = createWorkoutData({ exercise });
  const [code, target] = measurements.includes('DURATION') ? ['DURATION', WORK_SECONDS] : ['REPS', reps];
  return { ...entry, exerciseData: entry.exerciseData?.map((set) => withTarget(set, code, target)) ?? [] };
}
