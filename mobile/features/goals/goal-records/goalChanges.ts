import { leaveGoalInstance } from '@corvanta/shared/src/api/client/leaveGoalInstance.generated';
import { buildCustomConfig, buildInstanceFromConfig } from '@corvanta/shared/src/goals/buildGoal';
import type { GoalConfig } from '@corvanta/shared/src/goals/GoalConfig';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import {
  expandSectionsContaining,
  insertGoalIntoSection,
  withoutGoal,
} from '@corvanta/shared/src/goals/goalLayoutItems';
import { isWaterGoal } from '@corvanta/shared/src/goals/water';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import {
  deleteLocalGoalInstance,
  deleteLocalGoalProgress,
  fetchGoalProgressForInstance,
  markLocalGoalInstanceDeleted,
  upsertLocalGoalConfig,
  upsertLocalGoalInstance,
} from '#/db/goals/goalTables';
import { isGoneFailure } from '#/lib/client/apiErrors';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { countDrunkWater } from './drinkWater';
import { updateGoalLayoutItems } from './goalLayout';
import { clearGoalReminder } from './goalReminder';
import { getLastActiveSectionId } from './lastActiveSection';
import { requireLocalGoalPermission } from './requireLocalGoalPermission';

type NewConfig = Parameters<typeof buildCustomConfig>[2];

/** Makes a goal of a kind of goal, and puts it where the person worked on their list last. */
export async function createGoalFromConfig(
  config: GoalConfig,
  ownerCreatorProfileId: string,
  overrides: Partial<GoalInstance> = {},
): Promise<GoalInstance> {
  await upsertLocalGoalConfig(config);
  const goal = buildInstanceFromConfig(createUuidV4(), config, ownerCreatorProfileId, overrides);
  await upsertLocalGoalInstance(goal);
  updateGoalLayoutItems((items) =>
    expandSectionsContaining(
      insertGoalIntoSection(items, goal.goalInstanceId, getLastActiveSectionId()),
      goal.goalInstanceId,
    ),
  );
  if (isWaterGoal(goal)) await countDrunkWater(ownerCreatorProfileId, todayIso());
  return goal;
}

export const createCustomGoal = (
  creatorProfileId: string,
  input: NewConfig,
  overrides: Partial<GoalInstance> = {},
) =>
  createGoalFromConfig(
    buildCustomConfig(createUuidV4(), creatorProfileId, input),
    creatorProfileId,
    overrides,
  );

/** Makes the person's own copy of a goal of the catalogue. */
export const adoptCatalogConfig = (
  catalogConfig: GoalConfig,
  creatorProfileId: string,
  createId: (of: 'config' | 'goal') => string = createUuidV4,
) => {
  const {
    goalConfigId,
    authorName,
    originalAuthorName,
    isPublic: _public,
    isPublished: _published,
    ...kept
  } = catalogConfig;
  const config = buildCustomConfig(createId('config'), creatorProfileId, {
    ...kept,
    sourceGoalConfigId: goalConfigId,
    originalAuthorName: authorName ?? originalAuthorName ?? null,
  });
  return createGoalFromConfig(config, creatorProfileId, { goalInstanceId: createId('goal') });
};

/** An edit never changes who owns a goal, nor who takes part. */
export async function updateGoalInstance(goal: GoalInstance, creatorProfileId: string): Promise<void> {
  const stored = await requireLocalGoalPermission(goal.goalInstanceId, creatorProfileId, 'canManage');
  const { ownerCreatorProfileId, isOwner, isMember, isCoachAssigned } = stored;
  await upsertLocalGoalInstance({
    ...goal,
    ...(ownerCreatorProfileId && { ownerCreatorProfileId }),
    ...(isOwner !== undefined && { isOwner }),
    ...(isMember !== undefined && { isMember }),
    ...(isCoachAssigned !== undefined && { isCoachAssigned }),
  });
}

/** The goal goes before its history: what is left without a goal is cleaned up, a goal without history isn't. */
export async function deleteGoal(goalInstanceId: string, creatorProfileId: string): Promise<void> {
  await requireLocalGoalPermission(goalInstanceId, creatorProfileId, 'canManage');
  await deleteLocalGoalInstance(goalInstanceId);
  await forgetGoal(goalInstanceId);
}

/** Needs the server, which takes the person off the goal. One that it no longer knows counts as left. */
export async function leaveGoal(goalInstanceId: string, creatorProfileId: string): Promise<void> {
  await requireLocalGoalPermission(goalInstanceId, creatorProfileId, 'canLeave');
  try {
    await leaveGoalInstance(goalInstanceId, { once: {} });
  } catch (error) {
    if (!isGoneFailure(error)) throw error;
  }
  await markLocalGoalInstanceDeleted(goalInstanceId);
  await forgetGoal(goalInstanceId);
}

async function forgetGoal(goalInstanceId: string) {
  clearGoalReminder(goalInstanceId);
  updateGoalLayoutItems((items) => withoutGoal(items, goalInstanceId));
  for (const { creatorGoalProgressId } of await fetchGoalProgressForInstance(goalInstanceId)) {
    await deleteLocalGoalProgress(creatorGoalProgressId);
  }
}
