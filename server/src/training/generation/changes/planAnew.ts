import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { getViradDaySeed } from '@corvanta/shared/src/training/optim/planDay';
import { buildOptimProfile } from '@corvanta/shared/src/training/optim/profiles';
import {
  generateQuickEditWorkout,
  interpretQuickEditSettings,
  mergeQuickEditWorkout,
} from '@corvanta/shared/src/training/optim/quickEdit';
import { buildCatalogByCode } from '@corvanta/shared/src/training/optim/workoutFromOptim';
import { type GymChoice, USUAL_WISHES } from '@corvanta/shared/src/training/optim/workoutWishes';
import { getCountableWorkoutExercises } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { estimateMinutes } from '../estimateMinutes.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { countAllSets } from '../tellChange.ts';
import { SHORTEST_MINUTES } from '../words/readMinutes.ts';
import type { Exchanged } from './exchange.ts';
import { ADDS_CARDIO } from './hearChange.ts';
import { moreInAll, moreOfSame } from './moreOfSame.ts';

const isOnlyTime = ({ words, hasMore }: Exchanged) =>
  !hasMore && !words.split && Object.keys(words.wishes).every((wish) => wish === 'durationMinutes');

/** Another time makes no leg day of burpees, and no squats of a stretch. */
export function makeLongerOrShorter(exchanged: Exchanged): WorkoutDataEntry[] | null {
  const { kind, all, entries, words, share } = exchanged;
  if (kind !== 'moves' || !isOnlyTime(exchanged)) return null;
  const { durationMinutes } = words.wishes;
  return moreOfSame(entries, durationMinutes ? durationMinutes / estimateMinutes(all) : share);
}

const CARDIO_MINUTES = 10;
const SHORT_SHARE = 0.7;

/** The rest is made for other wishes, as quick edit does. */
export function planAnew(exchanged: Exchanged): WorkoutDataEntry[] {
  const { maker, all, entries, possible, said, words, share, gear, lacksGear } = exchanged;
  const { sources, person, now } = maker;
  const catalog = buildCatalogByCode(sources.exercises);
  // What was taken out leaves its time.
  const { remainingMinutes, gearPreset, warmupSets, cardio, cooldown, grouping } = interpretQuickEditSettings(
    all,
    catalog,
  );
  const durationMinutes =
    Math.max(SHORTEST_MINUTES, Math.round(remainingMinutes * share)) +
    (ADDS_CARDIO.test(said) ? CARDIO_MINUTES : 0);
  const gymChoice: GymChoice = gearPreset === 'full' ? 'gym' : gearPreset;
  const usual = {
    ...USUAL_WISHES,
    durationMinutes,
    gymChoice,
    warmup: warmupSets,
    cardio,
    cooldown,
    grouping,
  };
  const isNamed = words.split !== null || words.buckets.length > 0;
  const exercises = isNamed ? possible : possible.filter(isOfSameParts([...all, ...entries], exchanged));
  const options = { split: words.split ?? 'fullBody', seed: getViradDaySeed(now), now };
  const plan = generateQuickEditWorkout(
    entries,
    { ...usual, ...words.wishes },
    { ...sources, exercises },
    person,
    options,
  );
  // The plan knows only what there is gear for, and takes all else for the person's own.
  const isPossible = (entry: WorkoutDataEntry) => plan.isPossible(entry) && !lacksGear(entry, gear);
  const isForGoal = words.wishes.goal !== undefined;
  const planned =
    plan.workoutData.length > 0
      ? mergeQuickEditWorkout(entries, { ...plan, isPossible }, catalog, isForGoal)
      : entries;
  return inTime(planned, exchanged);
}

/** What is done in pairs or without weights rests shorter than what is planned, or longer. */
function inTime(planned: WorkoutDataEntry[], exchanged: Exchanged): WorkoutDataEntry[] {
  const { all, entries, words, share } = exchanged;
  const { durationMinutes } = words.wishes;
  const before = estimateMinutes(all);
  const after = estimateMinutes(planned);
  if (share < 1 && after >= before) return moreOfSame(entries, share);
  const minutes = durationMinutes ?? share * before;
  const isLess = after <= before || countAllSets(planned) < countAllSets(all);
  // Nor does anybody want more time only to rest longer.
  if (isOnlyTime(exchanged) && minutes > before && isLess) return moreInAll(entries, planned, minutes);
  const isShort = durationMinutes === undefined && after < SHORT_SHARE * share * before;
  return isShort ? moreOfSame(planned, (share * before) / after) : planned;
}

/** Legs that are trained at home, or for longer, are still no chest. */
function isOfSameParts(entries: readonly WorkoutDataEntry[], { bucketOf }: Exchanged) {
  const trained = new Set(getCountableWorkoutExercises(entries).map(bucketOf));
  const isWhole = trained.has('legs') && UPPER.some((part) => trained.has(part));
  return (exercise: Exercise) => {
    const { isCardio, isMobility } = buildOptimProfile(exercise);
    return isWhole || isCardio || isMobility || trained.has(mainBucketOf(exercise));
  };
}
const UPPER: readonly MuscleBucket[] = ['chest', 'back', 'shoulders', 'arms'];
