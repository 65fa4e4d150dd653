import type { Workout } from '../Workout.ts';
import { nameEntries, nameSets, orderEntries } from '../workoutEntries.ts';

/**
 * Which version an older app's copy builds on, by its place in the list. After each pull such an app names the newest one,
 * whatever its copy has of it. So this is the newest of which the copy shows anything. The list ends with the named one.
 */
export function findBasis(versions: readonly Workout[], sent: Workout): number {
  const newest = versions.length - 1;
  const shown = readLogged(sent);
  const logged = versions.map(readLogged);
  // Somebody has taken back what came last.
  if (logged.some((one) => isSame(one, shown))) return newest;
  for (let index = newest; index > 0; index -= 1) {
    const [before, after] = [logged[index - 1], logged[index]];
    const brought = [...(after ?? [])].filter(([name, value]) => before?.get(name) !== value);
    if (brought.some(([name, value]) => shown.get(name) === value)) return index;
  }
  return 0;
}

/** What was logged in each set, and the end. */
function readLogged({ workoutData = [], workoutLogEndedAt }: Workout): Map<string, string> {
  const sets = nameEntries(orderEntries(workoutData)).flatMap(({ entryKey, exerciseData = [] }) =>
    nameSets(exerciseData).map(({ setKey, setCompleted = false, setMeasurements = [] }) => {
      const values = setMeasurements.map(({ measurementValue = null }) => measurementValue);
      return [`${entryKey}/${setKey}`, JSON.stringify([setCompleted, values])] as const;
    }),
  );
  return new Map([...sets, ['end', workoutLogEndedAt ?? '']]);
}

const isSame = (one: ReadonlyMap<string, string>, other: ReadonlyMap<string, string>) =>
  one.size === other.size && [...one].every(([name, value]) => other.get(name) === value);
