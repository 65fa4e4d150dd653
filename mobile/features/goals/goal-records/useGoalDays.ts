import type { LoggedDay } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { useEffect, useState } from 'react';
import { observeDaysOfGoals } from '#/db/goals/goalTables';

type Days = ReadonlyMap<string, readonly LoggedDay[]>;

/**
 * What was logged for each of these goals, once they are known and all have been read. A change reads its own goal again
 * and leaves the others as they are.
 */
export function useGoalDays(goalInstanceIds: readonly string[] | undefined): Days | undefined {
  const [days, setDays] = useState<Days>();
  const key = goalInstanceIds?.join();
  useEffect(() => {
    if (key === undefined) return undefined;
    const ids = key ? key.split(',') : [];
    const read = new Map<string, readonly LoggedDay[]>();
    const tell = () => {
      if (read.size === ids.length) setDays(new Map(read));
    };
    tell();
    const stops = Array.from(observeDaysOfGoals(ids), ([id, entriesOfGoal]) =>
      entriesOfGoal.subscribe(
        (entries) => {
          read.set(id, entries);
          tell();
        },
        (error) => console.warn('[Goals] What was logged could not be read:', error),
      ),
    );
    return () => {
      for (const stop of stops) stop();
    };
  }, [key]);
  return days;
}
