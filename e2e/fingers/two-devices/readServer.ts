import { parseLayoutItems, isSectionItem } from '@corvanta/shared/src/goals/goalLayoutItems';
import { valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import { getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { isActiveLog } from '@corvanta/shared/src/training/workout/log/logTimer';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { RunningServer } from '../../../server/src/start.ts';
import { readProgress } from '../../../server/src/goals/progressRows.ts';
import { openSquads } from '../../../server/src/people/squads/squadRows.ts';
import { openSyncRows } from '../../../server/src/sync/syncRows.ts';
import { findRuna } from '../../findRuna.ts';
import { type Logged, SHARED, type World } from './world.ts';

export const inOrder = (logged: Logged): Logged => ({
  ...logged,
  reps: logged.reps.toSorted(),
  lines: logged.lines.toSorted(),
  meals: logged.meals.toSorted(),
  dishes: logged.dishes.toSorted(),
  weighIns: logged.weighIns.toSorted(),
  goals: logged.goals.toSorted(),
  coached: logged.coached.toSorted(),
});

/** What the server has of everything that the fingers have logged. */
export function readServer({ server, logged, thrownAway }: World): Logged {
  const { userId, settings } = findRuna(server);
  const rows = openSyncRows(server.context);
  const days = rows
    .readAll(userId, 'goal_progress')
    .filter(({ goalInstanceId }) => goalInstanceId === SHARED.pages);
  const reps = rows
    .readAll(userId, 'workouts')
    .flatMap((workout) => (workout.workoutType === 'Log' ? repsIn(workout) : []))
    .filter((one) => !thrownAway.has(one));
  const lines = rows
    .readAll(userId, 'shopping_lists')
    .flatMap(({ items = [] }) => items.map(({ name }) => name));
  const entries = rows.readAll(userId, 'diary_entries');
  const dishes = rows
    .readAll(userId, 'meal_plans')
    .flatMap(({ days: planned }) => planned.flatMap(({ meals }) => meals.flatMap(({ items }) => items)))
    .flatMap(({ title }) => title ?? []);
  const goals = rows.readAll(userId, 'goal_instances');

  const [week] = rows.read(userId, 'workout_programs', SHARED.program)?.programWeeks ?? [];
  const nameOfDay = (day: number) =>
    week?.workoutProgramDays?.find(({ dayNumber }) => dayNumber === day)?.workoutTitle ?? '';
  const goal = rows.read(userId, 'goal_instances', SHARED.goal);
  const entry = rows.read(userId, 'diary_entries', SHARED.entry);
  const { creatorProfile, enabledWorkspaces, userPrivateMeta } = settings;
  const injuries = getUserInjuryTracking(userPrivateMeta).enabledItems;
  const [squad] = openSquads(server.context).list(userId);
  const fields: Logged['fields'] = {
    'first day': nameOfDay(1),
    'third day': nameOfDay(3),
    'goal name': goal?.name ?? '',
    'goal color': goal?.accentColor ?? '',
    meal: entry?.mealSlot ?? '',
    amount: String(entry?.quantityGrams ?? ''),
    'profile name': creatorProfile?.displayName ?? '',
    'profile text': creatorProfile?.bio ?? '',
    'squad name': squad?.details.name ?? '',
    'squad text': squad?.details.description ?? '',
    'Knee pain': toSwitch(injuries.includes('Knee pain')),
    'Wrist pain': toSwitch(injuries.includes('Wrist pain')),
    Activity: toSwitch(enabledWorkspaces?.includes('activity')),
    Coaching: toSwitch(enabledWorkspaces?.includes('coaches')),
  };
  return inOrder({
    pages: valuesByDay(days).get(todayIso()) ?? 0,
    // A set that is ticked may take over what was typed above it.
    reps: [...new Set(reps)],
    coached: goals
      .filter(({ isCoachAssigned }) => isCoachAssigned)
      .map(({ goalInstanceId, name }) => {
        const values = readProgress(rows, userId, goalInstanceId).map(({ value }) => value);
        return `${name}: ${values.join()}`;
      }),
    lines,
    meals: entries.flatMap(({ diaryEntryId, macroSnapshot }) =>
      diaryEntryId === SHARED.entry ? [] : (macroSnapshot?.name ?? []),
    ),
    dishes,
    weighIns: rows.readAll(userId, 'weight_log').flatMap(({ notes }) => notes ?? []),
    goals: goals.flatMap(({ name }) => (/^Goal\d/.test(name) ? name : [])),
    headings: rows
      .readAll(userId, 'goal_layouts')
      .flatMap(({ itemsJson }) => parseLayoutItems(itemsJson).filter(isSectionItem))
      .map(({ title }) => title),
    fields: Object.fromEntries(Object.entries(fields).filter(([name]) => name in logged.fields)),
  });
}

/** What the fingers have typed. */
const repsIn = ({ workoutData = [] }: Workout): string[] =>
  workoutData
    .flatMap(({ exerciseData = [] }) => exerciseData.flatMap(({ setMeasurements = [] }) => setMeasurements))
    .flatMap(({ measurementCode, measurementValue }) =>
      measurementCode === 'REPS' && Number(measurementValue) > 100 ? String(measurementValue) : [],
    );

/** What stands in the workout that is open; undefined when none is. */
export function readOpenReps({ server }: World): string[] | undefined {
  const [open] = openSyncRows(server.context)
    .readAll(findRuna(server).userId, 'workouts')
    .filter(isActiveLog)
    .toSorted((a, b) => (b.workoutLogStartedAt ?? '').localeCompare(a.workoutLogStartedAt ?? ''));
  return open && [...new Set(repsIn(open))].toSorted();
}

const toSwitch = (isOn: boolean | undefined) => (isOn ? 'on' : 'off');

/** Every version of the workout, for finding the one that lost something. */
export const readVersions = ({ context }: RunningServer) =>
  context.database
    .prepare(
      `SELECT version, payload FROM past_records WHERE row_id IN (SELECT row_id FROM sync_rows WHERE table_name = 'workouts')
       UNION SELECT version, payload FROM sync_rows WHERE table_name = 'workouts' AND payload ->> 'workoutType' = 'Log'
       ORDER BY version`,
    )
    .all()
    .map(({ version, payload }) => ({
      version: new Date(Number(version)).toISOString(),
      workout: JSON.parse(String(payload)) as Workout,
    }));

/** What was typed into the workout by then. */
export function describeVersion({ version, workout }: ReturnType<typeof readVersions>[number]): string {
  const values = (workout.workoutData ?? []).map(({ exerciseData = [] }) =>
    exerciseData
      .map(({ setCompleted, setMeasurements = [] }) => {
        const reps = setMeasurements.find(({ measurementCode }) => measurementCode === 'REPS');
        return `${reps?.measurementValue ?? '-'}${setCompleted ? '✓' : ''}`;
      })
      .join(' '),
  );
  return `${version} ${workout.updatedAt}: ${values.join(' | ')}`;
}
