import type { GoalKey, PlannedSession } from './goals.table';
import { GOALS } from './goals.table';

/** Monday and Thursday, or Monday, Wednesday and Friday: each session has a day of rest after it. */
const DAYS_OF_TWO = [0, 3];
const DAYS_OF_THREE = [0, 2, 4];

/** A first week from Monday to Sunday. The goal that was chosen first gets two sessions, up to two others one each. */
export function weekFor(goals: readonly GoalKey[]): (PlannedSession | undefined)[] {
  const [first, second, third] = goals.map((goal) => GOALS[goal].sessions);
  const sessions = !first
    ? []
    : !second
      ? first
      : third
        ? [first[0], second[0], third[0]]
        : [first[0], second[0], first[1]];
  const days = sessions.length > 2 ? DAYS_OF_THREE : DAYS_OF_TWO;
  return Array.from({ length: 7 }, (_, day) => sessions[days.indexOf(day)]);
}
