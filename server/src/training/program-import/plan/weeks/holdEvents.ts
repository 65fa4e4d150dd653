import { toEnglishExercise } from '../../names/spanishExercises.ts';
import { IS_MEET, raceOf } from '../../names/nameExercise.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import type { Entry } from '../Entry.ts';
import { isEvent, isRestDay } from '../facts/readHead.ts';
import { findWay } from './findWay.ts';
import { nameSession, TRAINING } from './nameSession.ts';
import type { Subject, Week } from './Week.ts';

const RACE =
  /^\W*(?:race|carrera(?!\s+(?:continua|suave))|competici[oó]n|parkrun|marathon|marat[oó]n|half\s+marathon)(?!\p{L})/iu;
export const isRace = ({ called, notes }: Entry): boolean =>
  [called, ...notes].some((said) => RACE.test(said));

/** "You can run 5k already" tells of no race. */
const IS_DONE =
  /(?<!\p{L})(?:run(?:ning)?|corr\p{L}+|(?:you|u)\s+(?:can|said)|haces|puedes)(?:\s+\p{L}+){0,3}\s+\d\S*(?:\s+already)?|\d\S*\s+already/giu;

/** "Sunday: race" is as far as the plan is for, and a competition is all that there is on its day. */
export function holdEvents({ sessions }: Week, { titles }: Subject) {
  // How far one runs on some day isn't how long the race is.
  const farthest = titles
    .filter((title) => readWeekdays(title).length === 0)
    .map((title) => raceOf(title.replaceAll(IS_DONE, '')))
    .find(Boolean);
  for (const { head, entries, weekday } of sessions) {
    const called = head.title;
    const distance = raceOf(called) ?? farthest;
    const sets = distance ? [{ target: { DISTANCE: distance } }] : [];
    for (const entry of entries) if (isRace(entry) && entry.sets.length === 0) entry.sets = [...sets];
    const isOther = weekday !== undefined && !isRestDay(called) && TRAINING.test(called);
    if (entries.length > 0 || !(isEvent(called) || isOther)) continue;
    const way = /race|carrera/i.test(called) ? (findWay([called, ...titles]) ?? 'run') : undefined;
    entries.push({
      exerciseName: way
        ? (toEnglishExercise(way) ?? way)
        : IS_MEET.test(called)
          ? 'Competition day'
          : isOther
            ? nameSession(called)
            : called,
      called,
      number: '',
      sets: way ? sets : [],
      isCounted: false,
      notes: way ? [called] : [],
    });
  }
}
