import { type Entry, type Group, isMeasured } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import { openGroup } from './groups.ts';
import { sayOfSet } from './readEntries.ts';

const GAIT = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;
const isWalk = ({ exerciseName }: Entry) => /^walk/i.test(exerciseName);
const secondsOf = ({ sets: [first] }: Entry) => Number(first?.target['DURATION'] ?? 0);

/** "Alternate 60 s of jogging and 90 s of walking for 20 min" does both eight times. */
function alternate(entries: Entry[]): Entry[] {
  const [one, other] = entries.slice(-2);
  if (!one || !other) return entries;
  const whole = Number(other.sets[1]?.target['DURATION'] ?? 0);
  const rounds = Math.floor(whole / (secondsOf(one) + secondsOf(other)));
  if (!(rounds > 1)) return entries;
  const group = openGroup('CIRCUIT', '', rounds);
  return [
    ...entries.slice(0, -2),
    { ...one, group },
    { ...other, sets: other.sets.slice(0, 1), isCounted: false, group },
  ];
}

/** "Run 3 min, walk 90 s, run 5 min, walk 2 min" is one run with its walks, as often as it is said. The last ones may be done only once. */
export function joinWalks(all: Entry[], group: Group | undefined, once = 0): Entry[] {
  const [first, last] = [all[0], all.at(-1)];
  if (!first || !last || !all.every(({ exerciseName }) => GAIT.test(exerciseName)) || all.every(isWalk))
    return all;
  // "5 min walk, then run and walk in turn, 5 min walk"
  const isLed = isWalk(first);
  const isEnded = isLed && isWalk(last) && secondsOf(last) === secondsOf(first);
  const entries = all.slice(Number(isLed), isEnded ? -1 : undefined);
  const others = (inner: Entry[]) => [
    ...(isLed ? [first] : []),
    ...inner,
    ...(isEnded ? [{ ...last, group: openGroup('COOLDOWN', 'Cool-down') }] : []),
  ];
  const run = entries.find((entry) => !isWalk(entry));
  if (!run || entries.length < 3) return others(alternate(entries));
  // "Run 90 s, walk 1 min, run 3 min, walk 2 min, do it twice"
  const times = entries.at(-1)?.sets.length ?? 1;
  const parts = entries.map((entry) =>
    entry.sets.slice(0, 1).map((set) => (isWalk(entry) ? sayOfSet(set, ['walk']) : set)),
  );
  const end = entries.length - Math.max(0, once - Number(isEnded));
  const repeated = Array.from({ length: (group?.rounds ?? 1) * times }, () => parts.slice(0, end)).flat();
  if (group) Object.assign(group, { rounds: 1, isOneByOne: true });
  return others([
    {
      ...run,
      sets: [...repeated, ...parts.slice(end)].flat(),
      isCounted: true,
      notes: entries.flatMap(({ notes }) => notes),
    },
  ]);
}

/** The only exercise of a line, if it is one run or one walk. */
function gaitOf(fact: Fact | undefined): Entry | undefined {
  const [entry, ...others] = fact?.is === 'work' && !fact.when ? fact.entries : [];
  const isOne = others.length === 0 && entry?.sets.length === 1;
  return isOne && GAIT.test(entry.exerciseName) ? entry : undefined;
}

/** "Jog 90 s", "walk 90 s", "jog 3 min" and "walk 3 min" below each other are one run as well. */
export function joinGaits(facts: readonly Fact[]): Fact[] {
  const joined: Fact[][] = [];
  for (const fact of facts) {
    const above = joined.at(-1);
    if (above && gaitOf(fact) && gaitOf(above.at(-1)) && above[0]?.weeks === fact.weeks) above.push(fact);
    else joined.push([fact]);
  }
  return joined.flatMap((lines) => {
    const entries = lines.flatMap((fact) => gaitOf(fact) ?? []);
    const [first] = lines;
    return first?.is === 'work' && entries.filter((entry) => !isWalk(entry)).length > 1
      ? [{ ...first, entries: joinWalks(entries, entries[0]?.group) }]
      : lines;
  });
}

/** "6x1 km", "5 min walk" and "4x200 m" below each other are one run, with the walk in its place. */
export const joinPauses = (facts: readonly Fact[]): Fact[] =>
  facts.map((fact, index) => {
    const walk = gaitOf(fact);
    const isBetween = [facts[index - 1], facts[index + 1]].every(
      (one) =>
        one?.is === 'work' &&
        one.entries.every(({ exerciseName, sets }) => !exerciseName && sets.some(isMeasured)),
    );
    if (!walk || !isWalk(walk) || !isBetween) return fact;
    const sets = walk.sets.map((set) => sayOfSet(set, [walk.called]));
    const notes = walk.notes.filter((note) => !walk.called.includes(note));
    return { ...fact, is: 'work', entries: [{ ...walk, exerciseName: '', sets, notes }] };
  });
