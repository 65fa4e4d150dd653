import { isAlike } from '../../../utils/isAlike.ts';
import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';

type Weeks = readonly ProgramWeek[];

/**
 * What two devices made of the same weeks. Null when both changed the same day, or both added, removed or moved some:
 * then only the person knows which counts.
 */
export function joinProgramWeeks(before: Weeks, mine: Weeks, theirs: Weeks): Weeks | null {
  if (orderOf(theirs) !== orderOf(before)) {
    return orderOf(mine) === orderOf(before) ? join(before, theirs, mine) : null;
  }
  return join(before, mine, theirs);
}

/** `first` may have other weeks and days than before, `second` has the same. */
function join(before: Weeks, first: Weeks, second: Weeks): Weeks | null {
  const [firstDays, secondDays] = [daysById(first), daysById(second)];
  const joined = new Map<string, Workout>();
  for (const [id, day] of daysById(before)) {
    const day1 = firstDays.get(id);
    const day2 = secondDays.get(id);
    const isSecondChanged = !!day2 && !isAlike(contentOf(day2), contentOf(day));
    if (!isSecondChanged) continue;
    const isFirstChanged = !day1 || !isAlike(contentOf(day1), contentOf(day));
    if (isFirstChanged && !(day1 && isAlike(contentOf(day1), contentOf(day2)))) return null;
    joined.set(id, day2);
  }
  return first.map((week) => ({
    ...week,
    workoutProgramDays: (week.workoutProgramDays ?? []).map((day) => {
      const other = joined.get(day.workoutId ?? '');
      return other ? { ...other, weekNumber: day.weekNumber ?? null, dayNumber: day.dayNumber ?? null } : day;
    }),
  }));
}

const daysById = (weeks: Weeks) =>
  new Map(
    weeks.flatMap(({ workoutProgramDays }) =>
      (workoutProgramDays ?? []).map((day): [string, Workout] => [day.workoutId ?? '', day]),
    ),
  );

const orderOf = (weeks: Weeks) =>
  weeks
    .map((week) => [
      week.workoutProgramWeekId,
      week.weekTitle,
      week.weekContent,
      ...(week.workoutProgramDays ?? []).map(({ workoutId }) => workoutId),
    ])
    .join('\n');

/** What its author writes of a day. */
const contentOf = ({ workoutTitle, workoutDescription, programDayType, workoutData }: Workout) => [
  workoutTitle ?? '',
  workoutDescription ?? '',
  programDayType ?? '',
  workoutData ?? [],
];
