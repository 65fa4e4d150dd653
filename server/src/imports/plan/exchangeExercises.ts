import { withoutTags } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import { toEnglishExercise } from '../names/spanishExercises.ts';
import { dropMeasure } from '../work/entries.ts';
import type { PlanDay } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';
import { createNameCheck } from './tellSets.ts';

const BOTH = /^\s*(?:&|\/|and|y|with|con)\s+(?:(?:the|el|la|los|las)\s+)?$/iu;

/** "Press and bench swap" does each where the other was, and nobody presses what he benches. */
export function exchangeExercises(
  text: string,
  [one, other, ...others]: readonly Mark[],
  days: readonly PlanDay[],
): boolean {
  if (!one || !other || others.length > 0 || !BOTH.test(text.slice(one.end, other.start))) return false;
  const find = ({ text: name }: Mark) => {
    const isMeant = createNameCheck(days, toEnglishExercise(name) ?? name);
    return days.flatMap(({ entries }) => entries.filter(isMeant));
  };
  const [ones, ofOther] = [find(one), find(other)];
  const [first, second] = [ones[0]?.exerciseName, ofOther[0]?.exerciseName];
  if (!first || !second || ones.some((entry) => ofOther.includes(entry))) return false;
  for (const entry of ones) rename(entry, second);
  for (const entry of ofOther) rename(entry, first);
  return true;
}

function rename(entry: PlanEntry, exerciseName: string) {
  Object.assign(entry, { exerciseName, line: withoutTags(entry.line, 'load'), trainingMaxKg: null });
  dropMeasure(entry, 'WEIGHT');
}
