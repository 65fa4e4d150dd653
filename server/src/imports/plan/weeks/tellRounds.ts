import { type Entry, type Group, listRepeats, mergeSets, tellMore } from '../Entry.ts';
import type { Saying } from '../Fact.ts';
import { countByClock } from '../facts/groups.ts';

/** "Weeks 3 and 4: 5 rounds instead of 4" */
export function tellRounds({ meant, saying }: { meant: readonly Entry[]; saying: Saying }): boolean {
  const { rounds: told, group: way } = saying;
  const rounds = told ?? way?.rounds;
  if (!rounds) return false;
  const known = new Set<Group>(meant.flatMap(({ group }) => group ?? []));
  if (way && tellClock([...known], way, meant)) return true;
  for (const group of known) {
    if (way)
      Object.assign(
        group,
        { aims: way.aims },
        way.pause && { pause: way.pause },
        way.between && { between: way.between },
      );
    const areCounted = meant.some((entry) => entry.group === group && entry.isCounted);
    if (way || group.rounds > 1 || !areCounted) group.rounds = rounds;
    else
      for (const entry of meant)
        if (entry.group === group && entry.isCounted)
          tellMore(entry, {
            ...entry,
            notes: [],
            sets: Array.from({ length: rounds }, () => ({ target: {} })),
          });
  }
  // "8 times in week 1, 10 times in week 2" is how often a run repeats something.
  const runs = meant.filter(({ sets }) => sets.length > 1 && listRepeats(sets).length < sets.length);
  for (const run of runs)
    run.sets = mergeSets(
      run.sets,
      Array.from({ length: rounds }, () => ({ target: {} })),
      true,
    );
  if (known.size > 0 || runs.length > 0 || rounds === 1) return true;
  const once = meant.filter(({ isCounted }) => !isCounted);
  const [first, last] = [once[0], once.at(-1)].map((entry) => (entry ? meant.indexOf(entry) : -1));
  // "Go through that twice" is said of the holds between them as well, which count their own sets.
  if (once.length < 2 || Number(last) - Number(first) >= once.length) return false;
  const group: Group = { type: 'CIRCUIT', name: '', turns: 0, aims: [], ...way, rounds };
  for (const entry of once) entry.group = group;
  return true;
}

/** "Week 2: EMOM 12" lasts longer than in the first. */
function tellClock(known: readonly Group[], way: Group, entries: readonly Entry[]): boolean {
  const isMost = ({ name }: Group) => name.startsWith('AMRAP');
  const timed = known.filter((group) => (way.clock ? group.clock : isMost(way) && isMost(group)));
  for (const group of timed) {
    Object.assign(group, { name: way.name, rounds: way.rounds, ...(way.clock && { clock: way.clock }) });
    countByClock(
      group,
      entries.filter((entry) => entry.group === group),
    );
  }
  return timed.length > 0;
}
