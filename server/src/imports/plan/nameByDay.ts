import type { PlanDay } from './PlanDay.ts';

const OF_LEGS = /(?<!\p{L})(?:legs?|lower|quads?|hamstrings?|piernas?|isquios?)(?!\p{L})/iu;
/** What a whole workout is called. */
const ONLY_LEGS = /^\W*(?:legs?|lower\s+body|piernas?)(?:\s+(?:day|workout|today))?\W*$/iu;
/** What is done with the legs, and otherwise with the arms. */
const SHORT: readonly (readonly [called: RegExp, name: string])[] = [
  [/^(?:ext|extensions?)$/i, 'Leg extension'],
  [/^curls?$/i, 'Leg curl'],
];

/** What is short for another exercise on a day for its muscles alone. */
const OF_DAYS: readonly (readonly [day: RegExp, called: RegExp, name: string])[] = [
  [
    /^\W*(?:shoulders?|delts|hombros?)(?:\s+(?:day|workout))?\W*$/iu,
    /^(?:db|dumbbell)s?\s+press(?:es)?$/i,
    'Dumbbell shoulder press',
  ],
  [/(?<!\p{L})(?:arms?|tri(?:s|ceps)?|brazos?)(?!\p{L})/iu, /^ropes?$/i, 'Rope triceps pushdown'],
];

/** "Curls" on a day for legs are leg curls. */
export function nameByDay({ head, entries }: PlanDay, titles: readonly string[]) {
  for (const entry of entries) {
    const [, , name] =
      OF_DAYS.find(
        ([day, called]) =>
          called.test(entry.exerciseName ?? '') && [head.title, ...titles].some((title) => day.test(title)),
      ) ?? [];
    if (name) entry.exerciseName = name;
  }
  const isOfLegs = OF_LEGS.test(head.title) && !/upper|arms?|brazos?|torso/i.test(head.title);
  if (!isOfLegs && !titles.some((title) => ONLY_LEGS.test(title))) return;
  for (const entry of entries) {
    const [, name] = SHORT.find(([called]) => called.test(entry.exerciseName ?? '')) ?? [];
    if (name) entry.exerciseName = name;
  }
}
