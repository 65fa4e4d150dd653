import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { listVisibleExercises } from '../../../training/exercises/ownExercises.ts';
import { mainBucketOf } from '../../../training/generation/exercises/mainMuscle.ts';
import { readMinutes } from '../../../training/generation/words/readMinutes.ts';
import { readBodyParts } from '../../../understanding/readBodyParts.ts';
import type { Answer } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import { askToPick, hasDayOff, listDue } from './suggestTraining.ts';

interface Day {
  title: Phrase;
  trains: readonly MuscleBucket[];
}

/** What a day can be for. */
const DAYS: readonly Day[] = [
  { title: phrase('Full Body'), trains: ['legs', 'chest', 'back'] },
  { title: phrase('Upper Body'), trains: ['chest', 'back', 'shoulders', 'arms'] },
  { title: phrase('Legs', 'muscle'), trains: ['legs'] },
  { title: phrase('Core', 'muscle'), trains: ['core'] },
  { title: phrase('Chest', 'muscle'), trains: ['chest'] },
  { title: phrase('Back', 'muscle'), trains: ['back'] },
  { title: phrase('Arms', 'muscle'), trains: ['arms'] },
];
export const TO_REST = phrase('Then take today off, muscles grow while they rest, or only stretch a little.');
const STRETCHING = phrase('Stretching');

export const USUAL_MINUTES = 30;
const [OFFERED, MINUTES_TO_STRETCH] = [2, 10];
const STEP_MINUTES = 5;
const shorten = (minutes: number) =>
  Math.max(MINUTES_TO_STRETCH, STEP_MINUTES * Math.round((minutes * 2) / 3 / STEP_MINUTES));

interface Wanted {
  /** What they said of it: "at home", "20 minutes". */
  how?: string;
  /** How long those took that were too long. */
  shorterThan?: number;
  /** The titles of those that they have seen. */
  seen?: readonly string[];
  sore?: readonly MuscleBucket[];
}

/** Workouts that are made when they are picked: first for what has rested, and for nothing that is sore. */
function listWorkouts(asker: Asker, { how = '', shorterThan, seen = [], sore = [] }: Wanted) {
  const { t } = asker;
  const minutes = readMinutes(how.toLowerCase()) ?? (shorterThan ? shorten(shorterThan) : USUAL_MINUTES);
  const exercises = new Map(
    listVisibleExercises(asker.rows, asker.userId).map((one) => [one.exerciseCode, one]),
  );
  const tired = new Set(
    // Those of the last two days
    asker
      .readFinishedWorkouts(0)
      .flatMap(({ workoutData = [] }) => workoutData)
      .flatMap(({ exerciseCode = '' }) => {
        const exercise = exercises.get(exerciseCode);
        return (exercise && mainBucketOf(exercise)) ?? [];
      }),
  );
  const isTired = ({ trains }: Day) => trains.filter((part) => tired.has(part)).length > trains.length / 2;
  const days = DAYS.filter(({ trains }) => !trains.some((part) => sore.includes(part)))
    .toSorted((one, other) => Number(isTired(one)) - Number(isTired(other)))
    .map(({ title }) => ({ title: t(title), minutes }));
  const unseen = days.filter(({ title }) => !seen.includes(title));
  const stretching = { title: t(STRETCHING), minutes: Math.min(minutes, MINUTES_TO_STRETCH) };
  return [...(unseen.length < OFFERED ? days : unseen).slice(0, OFFERED), stretching].map((day) => ({
    kind: 'made' as const,
    title: day.title,
    subtitle: t('{minutes} min, made for you', { minutes: day.minutes }),
    prompt: t('{workout}, {minutes} min, please.', { workout: day.title, minutes: day.minutes }),
    how,
    answer: '',
  }));
}

/** Others than those that were offered. */
export const offerOthers = (asker: Asker, wanted: Wanted): Answer =>
  askToPick(asker.t('How about one of these?'), listWorkouts(asker, wanted), wanted.sore);

/** "My legs are sore, should I train?" */
export function trainBesideSore(asker: Asker, own: string): Answer {
  const { t } = asker;
  if (hasDayOff(asker)) return { text: t('You have time off, so rest. Your program waits for you.') };
  const named = readBodyParts(own);
  const felt = named.filter(({ role }) => role === 'rests' || role === 'hurts');
  const sore = (felt.length > 0 ? felt : named).flatMap(({ part }) =>
    part.trained === 'glutes' ? 'legs' : (part.trained ?? []),
  );
  if (sore.length === 0) {
    const all = DAYS.flatMap(({ trains }) => trains);
    return askToPick(t(TO_REST), listWorkouts(asker, { sore: all }), all);
  }
  return besideSore(asker, sore);
}

/** What trains nothing that is sore. */
export const besideSore = (asker: Asker, sore: readonly MuscleBucket[]): Answer =>
  askToPick(
    asker.t('That is normal, and only wants a rest: train something else today, or take the day off.'),
    [...listDue(asker, sore), ...listWorkouts(asker, { sore })].slice(0, OFFERED + 1),
    sore,
  );
