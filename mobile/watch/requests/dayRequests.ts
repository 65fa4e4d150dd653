/*
 * Logs water and goal values that the watch sends for a named day. The handlers refuse when nobody
 * is signed in, check their numbers, write through the goal records and then ask for a database
 * sync. Both goal requests share changeGoal, which finds the goal and runs the change it is given.
 * A bad day is thrown by readDay instead of being returned as a refusal.
 */
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { isYmd } from '@corvanta/shared/src/utils/localDay';
import type { WatchRpcRequest, WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';
import { incrementValue, setDayValue, toggleCheck } from '#/features/goals/goal-records/dayValues';
import { drinkWater } from '#/features/goals/goal-records/drinkWater';
import { findLocalGoal } from '#/features/goals/goal-records/requireLocalGoalPermission';
import { getVoiceIdentity } from '#/features/voice/app-state/voiceIdentity';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';

const SIGNED_OUT: WatchRpcResult = { ok: false, reason: 'signed-out' };

/** What people log for a day: water and goals. */
export const dayRequests = {
  async logWater({ deltaMl, date }: WatchRpcRequest): Promise<WatchRpcResult> {
    const identity = getVoiceIdentity();
    if (!identity) return SIGNED_OUT;
    // A negative amount passes; only zero and what is no finite number are refused.
    if (!isFiniteNumber(deltaMl) || deltaMl === 0) return { ok: false, reason: 'invalid-delta' };
    await drinkWater(identity.creatorProfileId, readDay(date), deltaMl);
    requestDeferredDatabaseSync();
    return { ok: true };
  },

  // Every action other than 'toggle' adds 1.
  logHabit: ({ goalInstanceId, action, date }: WatchRpcRequest) =>
    changeGoal(goalInstanceId, (goal, profileId) =>
      action === 'toggle'
        ? toggleCheck(goal, profileId, readDay(date))
        : incrementValue(goal, profileId, 1, readDay(date)),
    ),

  async setHabit({ goalInstanceId, value, date }: WatchRpcRequest): Promise<WatchRpcResult> {
    // changeGoal asks this again, but here it has to come before the check of the value, so that a
    // signed-out watch hears the right reason.
    if (!getVoiceIdentity()) return SIGNED_OUT;
    if (!isFiniteNumber(value) || value < 0) return { ok: false, reason: 'invalid-value' };
    return changeGoal(goalInstanceId, (goal, profileId) =>
      setDayValue(goal, profileId, value, readDay(date)),
    );
  },
};

async function changeGoal(
  goalInstanceId: unknown,
  change: (goal: GoalInstance, creatorProfileId: string) => Promise<void>,
): Promise<WatchRpcResult> {
  const identity = getVoiceIdentity();
  if (!identity) return SIGNED_OUT;
  const goal = await findLocalGoal(String(goalInstanceId));
  if (!goal) return { ok: false, reason: 'goal-not-found' };
  await change(goal, identity.creatorProfileId);
  // Reached only when the change has succeeded; one that rejects asks for no sync.
  requestDeferredDatabaseSync();
  return { ok: true };
}

const isFiniteNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isFinite(value);

/** A record without a day would belong to none. */
function readDay(date: unknown): string {
  if (isYmd(date)) return date;
  throw new TypeError('The watch has named no day.');
}
