import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withoutOtherDays } from '../../../understanding/otherDays.ts';
import { bearsMuch } from '../bearsMuch.ts';
import { isStraining } from '../exercises/bears.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { withBackOff, withRamp, withRepsEach, withSchemeOfAll, withSetsEach } from '../words/askedSets.ts';
import type { Written } from '../words/Maker.ts';
import { withWave } from '../words/withWave.ts';
import { asTold } from './asTold.ts';
import type { SessionRequest } from './SessionRequest.ts';
import { withinBest } from './withinBest.ts';
import { withinVest } from './withinVest.ts';
import { isOnBar } from './withWholeBar.ts';

interface Asked extends Pick<SessionRequest, 'maker' | 'asked' | 'injuries' | 'text'> {
  /** In English. */
  prompt: string;
  /** Exercises whose sets were told. */
  told: Written | null;
}

/** With as many sets and repetitions as somebody wants. */
export function asCounted(entry: WorkoutDataEntry, request: Asked): WorkoutDataEntry {
  const { maker, told, asked } = request;
  const { measurementSystem, privateMeta } = maker.person;
  // "Squatted triples yesterday"
  const prompt = withoutOtherDays(request.prompt);
  const possible = withinVest(withinBest(entry, prompt, asked.wanted), prompt);
  const exercise = maker.sources.exercises.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  const isGreat =
    entry.exerciseOrder === 0 || (exercise?.exerciseTags?.includes('COMPOUND') === true && isOnBar(exercise));
  const counted =
    asked.wanted.length > 0
      ? asTold(maker, possible, told)
      : withSchemeOfAll(possible, prompt, measurementSystem, isGreat);
  const withSets = withSetsEach(counted, prompt, measurementSystem, asked.wanted.length === 0);
  const withReps = withRepsEach(withSets, prompt, measurementSystem, {
    isBeginner: privateMeta?.experienceLevel === 'Beginner',
    isAsked: asked.wanted.some(({ exerciseCode }) => exerciseCode === entry.exerciseCode),
    isHeavy: isHeavyLift(entry, request),
  });
  const withSteps = withRamp(withWave(withReps, prompt, measurementSystem), prompt, measurementSystem);
  return withBackOff(withSteps, prompt, measurementSystem);
}

/** So many lifts come first, and are what makes strong. */
const GREAT_LIFTS = 2;
const LATE_AGE = 60;

/** A bench press may be heavy for whoever has sore knees, and squats for whoever has a sore elbow. */
const isFarFrom = (injury: string, exercise: Exercise) =>
  (mainBucketOf(exercise) === 'legs' ? /^(?:Elbow|Wrist|Hand)/ : /^(?:Hip|Knee|Calf|Ankle|Foot)/).test(
    injury,
  );

/** "Strength" and "heavy" are few repetitions of the great lifts, for whoever knows them and has no pain near them. */
function isHeavyLift(entry: WorkoutDataEntry, { maker, asked, injuries, text }: Asked): boolean {
  const person = maker.person.privateMeta ?? {};
  const { age, experienceLevel } = person;
  const exercise = maker.sources.exercises.find(({ exerciseCode }) => exerciseCode === entry.exerciseCode);
  return (
    exercise !== undefined &&
    asked.wishes.goal === 'strength' &&
    (asked.wanted.length > 0 ? asked.wanted.includes(exercise) : (entry.exerciseOrder ?? 0) < GREAT_LIFTS) &&
    !entry.exerciseGroupType &&
    experienceLevel !== 'Beginner' &&
    (age ?? 0) < LATE_AGE &&
    (injuries.every((one) => isFarFrom(one, exercise)) ||
      (bearsMuch(text, injuries, person) && !isStraining(injuries, exercise.exerciseName))) &&
    exercise.exerciseTags?.includes('COMPOUND') === true &&
    isOnBar(exercise)
  );
}
