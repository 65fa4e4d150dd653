import { randomUUID } from 'node:crypto';
import { nutritionGoalTypeEnum } from '@corvanta/shared/src/api/valueSets/nutritionGoalTypeEnum.generated';
import { nutritionProgramModeEnum } from '@corvanta/shared/src/api/valueSets/nutritionProgramModeEnum.generated';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { readOwner } from '../../access/readOwner.ts';
import { answer } from '../../api/answer.ts';
import { newId } from '../../sync/answerOnce.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { badInput, readAmount, readChoice, readRecord } from '../../api/input.ts';
import { serve } from '../../api/route.ts';
import { openSyncRows, type SyncRows } from '../../sync/syncRows.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

type Known = NutritionTarget & { nutritionTargetId: string };

/** How much a person wants to eat a day, and in which hours. The last target that they saved is active. */
export const nutritionTargets: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);
    const targets = openNutritionTargets(context);

    serve(api, 'getActiveNutritionTarget', (request) =>
      answer(findActiveTarget(rows, readOwner(request, 'read', 'nutritionTargets').userId)),
    );

    serve(api, 'setNutritionTarget', (request) => {
      const { userId } = readOwner(request, 'write', 'nutritionTargets');
      const plan = readNutritionPlan(request.body);
      return inTransaction(context, () => answer(targets.replace(userId, plan, newId(request))));
    });

    serve(api, 'setFastingWindow', (request) => {
      const { userId } = readOwner(request, 'write', 'nutritionTargets');
      const window = readWindow(request.body);
      return inTransaction(context, () => {
        const target = findActiveTarget(rows, userId) ?? targets.create();
        return answer(targets.save(userId, { ...target, ...window }));
      });
    });
  },
};

/** Writes people's targets. Call it in a transaction. */
export const openNutritionTargets = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const now = () => new Date(context.now()).toISOString();
  const save = (userId: string, target: Known) => {
    // Devices compare this time when they know several active targets.
    const payload = JSON.stringify({ ...target, updatedAt: now() });
    const version = rows.put(userId, 'nutrition_targets', target.nutritionTargetId, payload);
    return { ...target, updatedAt: new Date(version).toISOString() };
  };
  const create = (nutritionTargetId: string = randomUUID()): Known => ({
    nutritionTargetId,
    isActive: true,
    createdAt: now(),
  });
  return {
    save,
    create,
    /** Makes a plan the active one. The eating window stays. */
    replace(userId: string, plan: NutritionTarget, targetId?: string) {
      const window = pickWindow(findActiveTarget(rows, userId));
      for (const target of rows.readAll(userId, 'nutrition_targets')) {
        if (target.isActive) save(userId, { ...target, isActive: false });
      }
      return save(userId, { ...create(targetId), ...window, ...plan });
    },
  };
});

export const findActiveTarget = (rows: SyncRows, userId: string) =>
  rows.readAll(userId, 'nutrition_targets').find(({ isActive }) => isActive) ?? null;

export function readNutritionPlan(sent: unknown) {
  const body = readRecord(sent);
  return {
    programMode: readChoice(body, 'programMode', Object.values(nutritionProgramModeEnum)),
    goalType: readChoice(body, 'goalType', Object.values(nutritionGoalTypeEnum)),
    targetRatePctBWPerWeek: readAmount(body, 'targetRatePctBWPerWeek'),
    dailyKcal: readAmount(body, 'dailyKcal'),
    proteinG: readAmount(body, 'proteinG'),
    carbG: readAmount(body, 'carbG'),
    fatG: readAmount(body, 'fatG'),
  };
}

function readWindow(sent: unknown) {
  const body = readRecord(sent);
  if (typeof body.fastingEnabled !== 'boolean') throw badInput('fastingEnabled', 'must be true or false');
  return {
    fastingEnabled: body.fastingEnabled,
    fastingEatStartMinutes: readMinute(body, 'fastingEatStartMinutes'),
    fastingEatEndMinutes: readMinute(body, 'fastingEatEndMinutes'),
  };
}

const pickWindow = (target: NutritionTarget | null) =>
  target && {
    fastingEnabled: target.fastingEnabled ?? null,
    fastingEatStartMinutes: target.fastingEatStartMinutes ?? null,
    fastingEatEndMinutes: target.fastingEatEndMinutes ?? null,
  };

function readMinute(body: Record<string, unknown>, name: string): number {
  const value = readAmount(body, name);
  if (!Number.isInteger(value) || value >= 1440) throw badInput(name, 'must be a minute of the day');
  return value;
}
