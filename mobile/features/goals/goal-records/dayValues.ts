import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { isGoalDueOn } from '@corvanta/shared/src/goals/practiceDays';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import {
  deleteLocalGoalProgress,
  fetchManualGoalProgress,
  upsertLocalGoalProgress,
} from '#/db/goals/goalTables';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { createTurns } from '#/lib/turns/createTurns';
import { GoalRefusal } from './GoalRefusal';
import { findLocalGoal } from './requireLocalGoalPermission';
import { mirrorWaterGoalToDailyActivity } from './waterMirror';

type Goal = Pick<GoalInstance, 'goalInstanceId'>;
type Change = (value: number) => number;

interface ChangeOptions {
  /** The change came from the day's water, which needn't hear of it again. */
  skipWaterMirror?: boolean;
}

/** A goal's changes take turns, so that two quick taps count two. */
const turns = new Map<string, ReturnType<typeof createTurns>>();

function inTurn(key: string, work: () => Promise<void>): Promise<void> {
  const take = turns.get(key) ?? createTurns();
  turns.set(key, take);
  return take(work);
}

/** Sets what was logged by hand for a day. 0 removes it. Ask for a sync afterwards. */
export const setDayValue = (goal: Goal, creatorProfileId: string, value: number, entryDate = todayIso()) =>
  mutateDayValue(goal, creatorProfileId, entryDate, () => value);

export const toggleCheck = (goal: Goal, creatorProfileId: string, entryDate = todayIso()) =>
  mutateDayValue(goal, creatorProfileId, entryDate, (value) => (value > 0 ? 0 : 1));

export const incrementValue = (goal: Goal, creatorProfileId: string, delta: number, entryDate = todayIso()) =>
  mutateDayValue(goal, creatorProfileId, entryDate, (value) => value + delta);

/** Rejects with a `GoalRefusal` when the day can't be logged. */
export const mutateDayValue = (
  { goalInstanceId }: Goal,
  creatorProfileId: string,
  entryDate: string,
  change: Change,
  options: ChangeOptions = {},
): Promise<void> =>
  inTurn(goalInstanceId, async () => {
    const goal = await findLocalGoal(goalInstanceId);
    if (!goal) return;
    requireLoggable(goal, creatorProfileId, entryDate);
    const [newest, ...older] = await fetchManualGoalProgress(goalInstanceId, entryDate);
    // What stands on a day off can still be corrected.
    if (!newest && !isGoalDueOn(goal, entryDate)) {
      throw new GoalRefusal(phrase('This is a day off for this goal. Check in on a scheduled practice day.'));
    }
    const value = Math.max(0, change(newest?.value ?? 0));
    if (!Number.isFinite(value)) throw new TypeError('A goal counts in numbers.');
    for (const entry of older) await deleteLocalGoalProgress(entry.creatorGoalProgressId);
    if (!options.skipWaterMirror) {
      await mirrorWaterGoalToDailyActivity(goal, creatorProfileId, entryDate, value, newest?.value ?? 0);
    }
    if (value === 0) {
      if (newest) await deleteLocalGoalProgress(newest.creatorGoalProgressId);
      return;
    }
    await upsertLocalGoalProgress({
      ...newest,
      creatorGoalProgressId: newest?.creatorGoalProgressId ?? createUuidV4(),
      goalInstanceId,
      creatorProfileId: newest?.creatorProfileId ?? creatorProfileId,
      entryDate,
      sourceKey: null,
      value,
      loggedAt: new Date().toISOString(),
    });
  });

function requireLoggable(goal: GoalInstance, creatorProfileId: string, day: string) {
  if (!getGoalPermissions(goal, creatorProfileId).canLogProgress) {
    throw new GoalRefusal(
      phrase('This goal tracks progress automatically or is no longer available to log.'),
    );
  }
  const { isCoachAssigned, startDate = day, endDate } = goal;
  if (isCoachAssigned && (day > todayIso() || day < startDate || (endDate && day > endDate))) {
    throw new GoalRefusal(phrase('Log progress within the dates set by your coach.'));
  }
}
