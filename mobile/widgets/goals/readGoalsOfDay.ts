import { entriesOfPeriod, goalEntriesCredit } from '@corvanta/shared/src/goals/goalCredits';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { goalIdOrder, parseLayoutItems } from '@corvanta/shared/src/goals/goalLayoutItems';
import { periodWindow } from '@corvanta/shared/src/goals/goalMath';
import { isGoalDueOn } from '@corvanta/shared/src/goals/practiceDays';
import { groupBy } from '@corvanta/shared/src/utils/groupBy';
import { sortBySavedOrder } from '@corvanta/shared/src/utils/sortBySavedOrder';
import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { observeLocalDailyActivitiesDetailed } from '#/db/dailyActivities';
import {
  observeGoalCredits,
  observeLocalGoalInstances,
  observeLocalGoalLayouts,
  observeLocalGoalProgress,
} from '#/db/goals/goalTables';
import { observeLocalDiaryEntriesInRange } from '#/db/nutrition/nutritionTables';
import { optional } from '#/db/optional';
import { readOnce } from '#/db/record/live';
import { resolveGoalsCreatorProfileId } from '#/features/goals/goal-records/useGoalsIdentity';
import {
  fillsFrom,
  firstTrackedDay,
  toTrackedRecords,
  withTracked,
} from '#/features/goals/goal-records/trackedDays';
import { readSettings } from '#/lib/session/settingChoices';

/** Somebody's goals that are due on a day, in the order of the widget, and what was logged for them. */
export async function readGoalsOfDay(user: UserInfo, today: string) {
  const [all, layouts, logged] = await Promise.all([
    readOnce(observeLocalGoalInstances()),
    readOnce(observeLocalGoalLayouts()),
    readOnce(observeLocalGoalProgress()),
  ]);
  const profileId = resolveGoalsCreatorProfileId(user);
  const own = all.filter((goal) => getGoalPermissions(goal, profileId).canTrack);
  const due = own.filter((goal) => isGoalDueOn(goal, today));
  const goals = sortGoals(due, readSettings(user).goalWidgetOrder, layouts[0]?.itemsJson);
  const days = groupBy(logged, ({ goalInstanceId }) => goalInstanceId);
  const tracked = withTracked(days, goals, toTrackedRecords(await readSources(goals, today), today));
  return {
    hasGoals: own.length > 0,
    goals,
    entriesOf: ({ goalInstanceId }: GoalInstance) => tracked.get(goalInstanceId) ?? [],
    credit: await readCredit(goals, today),
  };
}

/** Whose data the goals' values contain. Only activities come from others' devices. */
async function readCredit(goals: readonly GoalInstance[], today: string) {
  const filled = goals.filter(({ trackingSource }) => trackingSource === 'ACTIVITY');
  const entries = await Promise.all(
    filled.map(async (goal) => {
      const { start } = periodWindow(goal.cadence, today);
      return entriesOfPeriod(goal, await readOnce(observeGoalCredits(goal.goalInstanceId, start)), today);
    }),
  );
  return goalEntriesCredit(entries.flat());
}

async function readSources(goals: readonly GoalInstance[], today: string) {
  const [logs, walked, eaten] = await Promise.all([
    fillsFrom(goals, 'WORKOUT') ? readOnce(optional.observeFinishedLogs()) : undefined,
    fillsFrom(goals, 'STEPS') ? readOnce(observeLocalDailyActivitiesDetailed()) : undefined,
    fillsFrom(goals, 'NUTRITION')
      ? readOnce(observeLocalDiaryEntriesInRange(firstTrackedDay(today), today))
      : undefined,
  ]);
  return { logs, walked, eaten };
}

/** As they were put for the widget, or else as they stand in the app. */
function sortGoals(
  goals: readonly GoalInstance[],
  chosen: readonly string[] | null | undefined,
  layout: string | null | undefined,
) {
  const order = chosen?.length ? chosen : goalIdOrder(parseLayoutItems(layout));
  return sortBySavedOrder(goals, order, ({ goalInstanceId }) => goalInstanceId);
}
