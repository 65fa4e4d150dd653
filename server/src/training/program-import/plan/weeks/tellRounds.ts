import { type Entry, type Group, listRepeats, mergeSets, tellMore } from '../Entry.ts';
import { countByClock } from '../facts/groups.ts';
import type { Told } from './Told.ts';

/** "Weeks 3 and 4: 5 rounds instead of 4" */
export function tellRounds({ meant, saying: { rounds: told, group: way } }: Told): boolean {
  const rounds = told ?? way?.rounds;
  if (!rounds) return false;
  const known = new Set<Group>(meant.flatMap(({ group }) => group ?? []));
  if (way && tellClock([...known], way, meant)) return true;
  const sets = Array.from({ length: rounds }, () => ({ target: {} }));
  for (const group of known) {
    if (way)
      Object.assign(
        group,
        { aims: way.aims },
        way.pause && { pause: way.pause },
        way.between && { between: way.between },
      );
    const counted = meant.filter((entry) => entry.group === group && entry.isCounted);
    if (way || counted.length === 0) group.rounds = rounds;
    else for (const entry of counted) tellMore(entry, { ...entry, notes: [], sets });
  }
  // "8 times in week 1, 10 times in week 2" is how often a run repeats something.
  const runs = meant.filter((entry) => listRepeats(entry.sets).length < entry.sets.length);
  for (const run of runs) run.sets = mergeSets(run.sets, sets, true);
  if (known.size > 0 || runs.length > 0 || rounds === 1) return true;
  const isOnce = ({ isCounted }: Entry) => !isCounted;
  const once = meant.slice(meant.findIndex(isOnce), meant.findLastIndex(isOnce) + 1);
  // "Go through that twice" is said of the holds between them as well, which count their own sets.
  if (once.length < 2 || !once.every(isOnce)) return false;
  const group: Group = { type: 'CIRCUIT', name: '', turns: 0, aims: [], ...way, rounds };
  for (const entry of once) entry.group = group;
  return true;
}

/** "Week 2: EMOM 12" lasts longer than in the first. */
function tellClock(known: readonly Group[], way: Group, entries: readonly Entry[]): boolean {
  const timed = known.filter(({ clock, name }) => (way.clock ? clock : name.startsWith('AMRAP')));
  for (const group of timed) {
    Object.assign(group, { name: way.name, rounds: way.rounds, ...(way.clock && { clock: way.clock }) });
    countByClock(
      group,
      entries.filter((entry) => entry.group === group),
    );
  }
  return timed.length > 0;
}
