import type { Entry, Group } from '../Entry.ts';

const GAIT = /^(?:run|jog|walk)(?:ning|ging|ing)?$/i;

/** "Run 3 min, walk 90 s, run 5 min, walk 2 min" is one run with its walks, as often as it is said. */
export function joinWalks(entries: Entry[], group: Group | undefined): Entry[] {
  const names = entries.map(({ exerciseName }) => exerciseName.toLowerCase());
  const first = entries.find(({ exerciseName }) => /^(?:run|jog)/i.test(exerciseName));
  if (!first || new Set(names).size === names.length || !names.every((name) => GAIT.test(name)))
    return entries;
  const sets = entries.flatMap((entry) =>
    entry.sets.map((set) =>
      /^walk/i.test(entry.exerciseName)
        ? { ...set, said: ['walk', ...(set.said ? [set.said] : [])].join(', ') }
        : set,
    ),
  );
  const rounds = group?.rounds ?? 1;
  if (group) Object.assign(group, { rounds: 1, isOneByOne: true });
  return [
    {
      ...first,
      sets: Array.from({ length: rounds }, () => sets).flat(),
      isCounted: true,
      notes: entries.flatMap(({ notes }) => notes),
    },
  ];
}
