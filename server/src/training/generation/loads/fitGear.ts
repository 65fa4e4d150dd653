/*
 * Settles which weights somebody can use and has a workout fitted to them. Loads they name are
 * only checked for their unit, and otherwise a trial plan helps to guess them. The same
 * makeWithout builds that trial plan and each attempt in fitOwnLoads, so it can run several times
 * for one request.
 */
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Heard } from '../sessions/askFeatures.ts';
import type { Maker } from '../words/Maker.ts';
import { readOwnBall, readOwnBarbell, readOwnLoads } from '../words/readOwnLoads.ts';
import type { RequestWords } from '../words/readRequestWords.ts';
import { fitOwnLoads } from './fitOwnLoads.ts';
import { guessOwnLoads, inLikelyUnit } from './guessOwnLoads.ts';

const LATE_AGE = 60;

interface Request {
  maker: Maker;
  prompt: string;
  /** They can't do as much as usual. */
  isSpared: boolean;
  asked: RequestWords;
  heard: Pick<Heard, 'wishes'>;
  t: Translate;
}

/** With the weights that somebody has, or seems to have. */
export function fitGear<Made extends { workoutData: WorkoutDataEntry[] }>(
  { maker, prompt, isSpared, asked, heard, t }: Request,
  makeWithout: (tooHeavy: readonly Exercise[], tooLight: readonly Exercise[]) => Made,
) {
  const { exercises } = maker.sources;
  const { measurementSystem, privateMeta } = maker.person;
  const isNew = privateMeta?.experienceLevel === 'Beginner';
  // A missing age counts as 0, so a beginner is gentle by age at 60 but not when the age is
  // unknown.
  const isGentle =
    isSpared || heard.wishes.includes('easy') || (isNew && (privateMeta?.age ?? 0) >= LATE_AGE);
  const toldLoads = [...readOwnLoads(prompt, measurementSystem), ...readOwnBarbell(prompt)];
  // What is named is done, whatever their dumbbells weigh.
  const isTold = toldLoads.length > 0 || asked.wanted.length > 0;
  // Kept as a function because inLikelyUnit calls it only when the unit is in doubt, which saves
  // building a workout.
  const plan = () => makeWithout([], []).workoutData;
  // Exercises named without any weights leave toldLoads empty, and nothing is guessed in its
  // place.
  const lifted = isTold
    ? inLikelyUnit(toldLoads, prompt, plan)
    : guessOwnLoads(prompt, plan(), exercises, maker.person);
  const own = [...lifted, ...readOwnBall(prompt)];
  return {
    own,
    made: fitOwnLoads(
      own,
      {
        exercises,
        bodyKg: privateMeta?.weightKg,
        isNew,
        isWoman: privateMeta?.gender === 'Female',
        isSpared: isGentle,
        isForTone: asked.wishes.goal === 'muscleTone',
        t,
      },
      makeWithout,
    ),
  };
}
