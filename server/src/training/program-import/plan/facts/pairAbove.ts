import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { type Mark, SETS } from '../../marks/tags.ts';
import { isCalled } from '../../names/isCalled.ts';
import type { Entry } from '../Entry.ts';
import type { Fact, PlanLine } from '../Fact.ts';
import { openGroup } from './groups.ts';
import type { Now } from './Now.ts';
import { readPauses } from './readPart.ts';

const WITH = /(?<!\p{L})(?:with|con)(?!\p{L})|[+/&]/iu;

const IN_PAIRS = /(?<!\p{L})(?:in\s+pairs|(?:en|por)\s+parejas)(?!\p{L})/iu;

/** "Bench with rows and curls with dips" are two pairs, and "bench, rows and curls" take turns together. */
function listPairs({ text }: PlanLine, names: readonly Mark[]): Mark[][] {
  const gaps = names.map(({ start }, index) => text.slice(names[index - 1]?.end ?? start, start));
  const arePairs = gaps.some((gap) => WITH.test(gap));
  const pairs: Mark[][] = [];
  for (const [index, name] of names.entries()) {
    const open = pairs.at(-1);
    if (open && (!arePairs || WITH.test(gaps[index] ?? ''))) open.push(name);
    else pairs.push([name]);
  }
  return pairs;
}

/** "Leg ext" and "leg curl" are the leg extension and the lying leg curl. */
function isShort({ exerciseName }: Entry, name: string): boolean {
  const [words, wanted] = [exerciseName, name.replace(/s$/i, '')].map((text) =>
    text.toLowerCase().split(/[\s-]+/),
  );
  return wanted?.every((part) => words?.some((word) => word.startsWith(part))) === true;
}

const findNamed = (entries: readonly Entry[], { text }: Mark): Entry | undefined =>
  entries.find(({ exerciseName }) => isCalled(exerciseName, text)) ??
  entries.find((entry) => isShort(entry, text));

/** "The curls and dips are a superset" is said of those that stand above, on each day that has them. */
export function pairAbove({ facts }: Now, line: PlanLine): boolean {
  const names = line.marks.filter(({ tag }) => tag === 'exercise');
  const isOfTurns =
    hasTag(line, 'turn') ||
    IN_PAIRS.test(line.text) ||
    listTexts(line, 'often').some((often) => /^altern\p{L}*$/iu.test(often));
  if (!isOfTurns || names.length < 2 || hasTag(line, ...SETS, 'load', 'rounds', 'clock', 'day')) return false;
  const work = facts.filter((fact): fact is Extract<Fact, { is: 'work' }> => fact.is === 'work');
  let isTold = false;
  for (const told of Map.groupBy(work, ({ head }) => head).values())
    for (const pair of listPairs(line, names)) {
      const entries = told.flatMap((fact) => fact.entries);
      const members = pair.flatMap((name) => findNamed(entries, name) ?? []);
      if (members.length < 2) continue;
      const group = { ...openGroup('SUPERSET', 'Superset'), ...readPauses(line, false) };
      for (const entry of members) entry.group = group;
      isTold = true;
    }
  return isTold;
}
