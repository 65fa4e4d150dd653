import { type Entry, type Group, isMeasured } from '../Entry.ts';
import type { Fact } from '../Fact.ts';

const GAIT = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;
const isWalk = ({ exerciseName }: Entry) => /^walk/i.test(exerciseName);
const secondsOf = ({ sets: [first] }: Entry) => Number(first?.target['DURATION'] ?? 0);

/** "Alternate 60 s of jogging and 90 s of walking for 20 min" does both eight times. */
function alternate(entries: Entry[]): Entry[] {
  const [one, other] = entries.slice(-2);
  const whole = Number(other?.sets[1]?.target['DURATION'] ?? 0);
  if (!one || !other || isWalk(one) === isWalk(other) || one.sets.length > 1 || other.sets.length > 2)
    return entries;
  const rounds = Math.floor(whole / (secondsOf(one) + secondsOf(other)));
  if (!(rounds > 1)) return entries;
  const group: Group = { type: 'CIRCUIT', name: '', rounds, turns: 0, aims: [] };
  return [
    ...entries.slice(0, -2),
    { ...one, group },
    { ...other, sets: other.sets.slice(0, 1), isCounted: false, group },
  ];
}

/** "Run 3 min, walk 90 s, run 5 min, walk 2 min" is one run with its walks, as often as it is said. The last ones may be done only once. */
export function joinWalks(all: Entry[], group: Group | undefined, once = 0): Entry[] {
  if (!all.every(({ exerciseName }) => GAIT.test(exerciseName)) || all.every(isWalk)) return all;
  // "5 min walk, then run and walk in turn, 5 min walk"
  const [first, last] = [all[0], all.at(-1)];
  const isLed = first !== undefined && isWalk(first) && all.length > 2;
  const isEnded = isLed && last !== undefined && isWalk(last) && secondsOf(last) === secondsOf(first);
  const entries = all.slice(Number(isLed), isEnded ? -1 : undefined);
  const others = (inner: Entry[]) => [
    ...(isLed ? [first] : []),
    ...inner,
    ...(isEnded ? [{ ...last, group: COOL_DOWN }] : []),
  ];
  const run = entries.find((entry) => !isWalk(entry));
  if (!run || entries.length < 3) return others(alternate(entries));
  const counts = entries.map(({ sets }) => sets.length);
  // "Run 90 s, walk 1 min, run 3 min, walk 2 min, do it twice"
  const times = counts.slice(0, -1).every((count) => count === 1) ? (counts.at(-1) ?? 1) : 1;
  const parts = entries.map((entry) =>
    (times > 1 ? entry.sets.slice(0, 1) : entry.sets).map((set) =>
      isWalk(entry) ? { ...set, said: ['walk', ...(set.said ? [set.said] : [])].join(', ') } : set,
    ),
  );
  const rounds = (group?.rounds ?? 1) * times;
  const end = entries.length - Math.max(0, once - Number(isEnded));
  const repeated = Array.from({ length: rounds }, () => parts.slice(0, end)).flat();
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

/** "Jog 90 s", "walk 90 s", "jog 3 min" and "walk 3 min" below each other are one run as well. */
export function joinGaits(facts: readonly Fact[]): Fact[] {
  const joined: Fact[][] = [];
  const entryOf = (fact?: Fact) =>
    fact?.is === 'work' && !fact.when && fact.entries.length === 1 ? fact.entries[0] : undefined;
  for (const fact of facts) {
    const above = joined.at(-1) ?? [];
    const [own, other] = [entryOf(fact), entryOf(above.at(-1))];
    const isBeside =
      own &&
      other &&
      [own, other].every(({ exerciseName, sets }) => GAIT.test(exerciseName) && sets.length === 1) &&
      own.group === other.group &&
      fact.head === above[0]?.head &&
      fact.weeks === above[0]?.weeks;
    if (isBeside) above.push(fact);
    else joined.push([fact]);
  }
  return joined.flatMap((lines) => {
    const entries = lines.flatMap((fact) => entryOf(fact) ?? []);
    const [first] = lines;
    const runs = entries.filter((entry) => !isWalk(entry)).length;
    return first?.is === 'work' && runs > 1 && runs < entries.length
      ? [{ ...first, entries: joinWalks(entries, entries[0]?.group) }]
      : lines;
  });
}

/** "6x1 km", "5 min walk" and "4x200 m" below each other are one run, with the walk in its place. */
export const joinPauses = (facts: readonly Fact[]): Fact[] =>
  facts.map((fact, index) => {
    const [above, below] = [facts[index - 1], facts[index + 1]];
    const [walk, ...others] = fact.is === 'work' && !fact.when ? fact.entries : [];
    const isBetween =
      walk &&
      others.length === 0 &&
      isWalk(walk) &&
      !walk.group &&
      walk.sets.some(isMeasured) &&
      [above, below].every(
        (one) =>
          one?.is === 'work' &&
          !one.when &&
          one.head === fact.head &&
          one.weeks === fact.weeks &&
          one.entries.every(({ exerciseName, sets }) => !exerciseName && sets.some(isMeasured)),
      );
    if (!isBetween) return fact;
    const sets = walk.sets.map((set) => ({
      ...set,
      said: [walk.called, set.said].filter(Boolean).join(', '),
    }));
    const notes = walk.notes.filter((note) => !walk.called.includes(note));
    return { ...fact, entries: [{ ...walk, exerciseName: '', sets, notes }] };
  });

const COOL_DOWN: Group = { type: 'COOLDOWN', name: 'Cool-down', rounds: 1, turns: 0, aims: [] };
