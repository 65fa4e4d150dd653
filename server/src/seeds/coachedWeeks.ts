import { randomUUID } from 'node:crypto';
import type { CoachedGoal } from '@corvanta/shared/src/coaching/coachingAdherence';
import type { GoalProgressEntry } from '@corvanta/shared/src/goals/GoalProgressEntry';
import { advanceProgramProgressAfterWorkout } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { requireAccount } from '../account/accounts.ts';
import { openCoaching } from '../coaching/openCoaching.ts';
import type { ServerContext } from '../context.ts';
import { openSyncRows } from '../sync/syncRows.ts';

const DAY_MS = 24 * 60 * 60 * 1000;
const DAYS_BACK = 28;

/** Somebody has done so many workouts of their program. */
export function trainAlongProgram(
  context: ServerContext,
  userId: string,
  programId: string,
  workouts: number,
) {
  const rows = openSyncRows(context);
  const row = rows.findLive(userId, 'user_program_progress', programId);
  let progress = row ? (JSON.parse(row.payload) as ProgramProgress) : null;
  for (let left = workouts; left > 0 && progress; left -= 1) {
    const completedAtIso = new Date(context.now() - left * 2.3 * DAY_MS).toISOString();
    progress = advanceProgramProgressAfterWorkout({ progress, completedAtIso }) ?? progress;
  }
  if (progress) rows.put(userId, 'user_program_progress', programId, JSON.stringify(progress));
}

/** Two goals by the coach, and which share of them was reached in the last weeks; null for goals that have only begun. */
export function giveCoachedGoals(
  context: ServerContext,
  coachId: string,
  userId: string,
  keeps: number | null,
) {
  const rows = openSyncRows(context);
  const today = openCoaching(context).relationships.dayOf(userId);
  const { creatorProfileId } = requireAccount(context, userId);
  const goal = (more: Partial<CoachedGoal>): CoachedGoal => ({
    goalInstanceId: randomUUID(),
    name: '',
    measurementType: 'GOAL_COUNT',
    cadence: 'DAILY',
    trackingSource: 'MANUAL',
    visibility: 'PRIVATE',
    startDate: addDaysYmd(today, keeps === null ? -2 : -DAYS_BACK),
    ownerCreatorProfileId: requireAccount(context, coachId).creatorProfileId,
    isOwner: false,
    isMember: true,
    isCoachAssigned: true,
    countsTowardAdherence: true,
    ...more,
  });
  // Protein would be counted from meals.
  const greens = goal({
    name: 'Fruit and greens',
    unit: 'g',
    target: 400,
    iconKind: 'IONICON',
    iconValue: 'leaf-outline',
  });
  const walk = goal({
    name: 'Walk',
    unit: 'min',
    target: 30,
    iconKind: 'IONICON',
    iconValue: 'walk-outline',
  });
  for (const [place, one] of [greens, walk].entries()) {
    rows.put(userId, 'goal_instances', one.goalInstanceId, JSON.stringify(one));
    for (let back = keeps === null ? 1 : DAYS_BACK; back > 0; back -= 1) {
      const sway = ((back * 7 + place * 3) % 5) / 10 - 0.2;
      const value = Math.round((one.target ?? 1) * Math.max(0, (keeps ?? 0.5) + sway));
      if (value === 0) continue;
      const entry: GoalProgressEntry = {
        creatorGoalProgressId: randomUUID(),
        goalInstanceId: one.goalInstanceId,
        creatorProfileId,
        entryDate: addDaysYmd(today, -back),
        value,
        loggedAt: new Date(context.now() - back * DAY_MS).toISOString(),
      };
      rows.put(userId, 'goal_progress', entry.creatorGoalProgressId, JSON.stringify(entry));
    }
  }
}
