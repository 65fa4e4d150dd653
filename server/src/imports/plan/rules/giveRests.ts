import { isEmpty, withRest } from '../../work/entries.ts';
import { isOneWay } from '../../values/measures.ts';
import { readTimes } from '../../values/readAmounts.ts';
import type { Reading } from '../../values/Reading.ts';
import type { Piece } from '../../work/partWork.ts';
import { changeMeant } from './changeMeant.ts';
import { areSmall, letterOf, OTHERS } from '../createCheck.ts';
import { MAIN_LIFTS } from '../../names/lifts.ts';
import type { PlanWeek } from '../PlanDay.ts';
import type { PlanEntry } from '../Told.ts';

const OF_ROUNDS = /round|block|bloque|ronda|vuelta|super|circuit|pair|biserie/i;
const OF_EXERCISES = /exercise|station|ejercicio|estaci/i;
/** In "1a" and "1b" the letters are places within a pair, and "after b" is behind it. */
const IN_PAIR = /^\W*\d\s?[a-d]\b/i;
const AFTER_PAIR = /^(?:after|behind|tras|despu[eé]s\s+de)\s+(?:the\s+)?[b-d]$/i;

const PAIRED = /(?<!\p{L})(?:pairs?|parejas?)(?!\p{L})/iu;

/** "90 s after each pair" is for "C" alone as well, which stands beside "B1" and "B2", where nothing else is said of it. */
export function restAlone(weeks: readonly PlanWeek[], pieces: readonly { piece: Piece }[], reading: Reading) {
  const [seconds] = pieces.flatMap(({ piece: { names, said } }) =>
    names.some(({ text }) => PAIRED.test(text))
      ? said.flatMap(({ tag, text }) => (tag === 'rest' ? readTimes(text, reading) : []))
      : [],
  );
  for (const day of seconds ? weeks.flatMap(({ days }) => days) : [])
    day.entries = day.entries.map((entry) =>
      seconds && !entry.group && letterOf(entry) ? withRest(entry, seconds) : entry,
    );
}

/** Of "3 min on heavy sets, a minute on the small stuff" the second one is for all that is neither called so. */
export function restOthers(
  weeks: readonly PlanWeek[],
  pieces: readonly { piece: Piece }[],
  reading: Reading,
) {
  const isSaidOf = (isCalled: (name: string) => boolean) => (one: { piece: Piece }) =>
    one.piece.names.some(({ text }) => isCalled(text)) && one.piece.said.some(({ tag }) => tag === 'rest');
  const small = pieces.find(isSaidOf(areSmall))?.piece.said.find(({ tag }) => tag === 'rest');
  if (small && pieces.some(isSaidOf((name) => MAIN_LIFTS.test(name))))
    giveRests(weeks, small.text, [], reading);
}

/** "A", "after B" and "after C and D" */
const readLetters = (name: string): string[] | undefined =>
  /^(?:(?:on|for|after|behind|en|tras|despu[eé]s\s+de)\s+)?([a-f]\d?(?:\s*(?:,|&|\/|and|y)\s*[a-f]\d?)*)$/i
    .exec(name.trim())?.[1]
    ?.toUpperCase()
    .match(/(?<!\p{L})[A-F](?!\p{L})/gu)
    ?.map(String);

/** Lets those rest that are named, or all, and tells whether anybody does. */
export function giveRests(
  weeks: readonly PlanWeek[],
  text: string,
  names: readonly string[],
  reading: Reading,
): boolean {
  const [seconds, ...others] = readTimes(text, reading);
  if (!seconds) return false;
  // "Rest: 3', 2', 1'" is one for each exercise.
  const all = [seconds, ...others];
  const isForEach = weeks.some(({ days }) => days.some(({ entries }) => entries.length === all.length));
  if (others.length > 0 && isForEach) {
    for (const { days } of weeks)
      for (const day of days)
        if (day.entries.length === all.length)
          day.entries = day.entries.map((entry, index) => withRest(entry, all[index] ?? seconds));
    return true;
  }
  // "2 min after A, 1 min after B" are supersets.
  const isWithin = weeks.some(({ days }) =>
    days.some(({ entries }) => entries.some(({ line }) => IN_PAIR.test(line.text))),
  );
  const letters = (isWithin ? [] : names).flatMap((name) => readLetters(name) ?? []);
  if (letters.length > 0)
    for (const day of weeks.flatMap(({ days }) => days))
      day.entries = day.entries.map((entry) => {
        const { group } = entry;
        const letter = group ? /^Superset ([A-F])$/.exec(group.name)?.[1] : letterOf(entry)?.[0];
        if (!letter || !letters.includes(letter)) return entry;
        if (group) group.pause = seconds;
        return group ? entry : withRest(entry, seconds);
      });
  if (letters.length > 0) return true;
  if (names.some((name) => OF_ROUNDS.test(name) || (isWithin && AFTER_PAIR.test(name)))) {
    for (const { days } of weeks)
      for (const { entries } of days)
        for (const { group } of entries)
          if (group && group.type !== 'SECTION' && group.type !== 'WARMUP') group.pause ??= seconds;
    return true;
  }
  const called = names.filter((name) => !OTHERS.test(name));
  return changeMeant(weeks, called, (entry) => {
    // Nobody rests behind the warm-up, or 20 minutes on a treadmill.
    const isMoved = isOneWay(entry) && !entry.exerciseData?.some(isEmpty);
    if (called.length === 0 && (isMoved || ['WARMUP', 'COOLDOWN'].includes(entry.group?.type ?? '')))
      return entry;
    // Who rests between rounds doesn't between their exercises, unless these are named.
    const isPaused = entry.group?.type === 'CIRCUIT' && entry.group.pause !== undefined;
    if (isPaused && called.length === 0 && !names.some((name) => OF_EXERCISES.test(name))) return entry;
    if (entry.group?.type !== 'SUPERSET') return withRest(entry, seconds) as PlanEntry;
    // Between the exercises of a superset nobody rests.
    entry.group.pause ??= seconds;
    return entry;
  });
}
