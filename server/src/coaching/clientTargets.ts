import type { ClientTargets } from '@corvanta/shared/src/coaching/client/ClientTargets';
import { isValidBodyWeightKg } from '@corvanta/shared/src/training/measurements/bodyWeight';
import { readGoalProfile } from '@corvanta/shared/src/food/nutrition-target/goalProfile';
import { changeAccount, requireAccount } from '../account/accounts.ts';
import { answer } from '../api/answer.ts';
import type { ServerContext, ServerModule } from '../context.ts';
import { badInput, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import {
  findActiveTarget,
  openNutritionTargets,
  readNutritionPlan,
} from '../food/nutrition/nutritionTargets.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { contentTimesSchema, openContentTimes } from './contentTimes.ts';
import { readClient } from './readClient.ts';
import { oncePerServer } from '../database/oncePerServer.ts';

/** A client's goal weight and daily energy, which are the client's own, whoever sets them. */
export const clientTargets: ServerModule = {
  schema: `${contentTimesSchema}
    CREATE TABLE IF NOT EXISTS coached_weight_goals (
      client_id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
      goal_kg REAL NOT NULL,
      start_kg REAL NOT NULL
    ) STRICT;`,

  routes: (api, context) => {
    const targets = openClientTargets(context);

    serve(api, 'getCoachingClientTargets', (request) => {
      const { client } = readClient(request);
      return answer(inTransaction(context, () => targets.read(client.userId)));
    });

    serve(api, 'updateCoachingClientTargets', (request) => {
      const { client } = readClient(request);
      const body = readRecord(request.body);
      return answer(
        inTransaction(context, () => {
          const before = targets.read(client.userId);
          targets.write(client.userId, body, before);
          const after = targets.read(client.userId);
          const isStale = body.expectedUpdatedAt !== undefined && body.expectedUpdatedAt !== before.updatedAt;
          if (isStale && after.updatedAt !== before.updatedAt) {
            throw new Refusal(409, 'These targets have changed meanwhile.', 'targets_changed');
          }
          return after;
        }),
      );
    });
  },
};

export const openClientTargets = oncePerServer((context: ServerContext) => {
  const rows = openSyncRows(context);
  const nutritionTargets = openNutritionTargets(context);
  const timeOf = openContentTimes(context);
  const findStart = context.database.prepare('SELECT * FROM coached_weight_goals WHERE client_id = ?');
  const writeStart = context.database.prepare('INSERT OR REPLACE INTO coached_weight_goals VALUES (?, ?, ?)');

  const readWeightGoal = (clientId: string) => {
    const meta = requireAccount(context, clientId).settings.userPrivateMeta;
    const weightGoalKg = readGoalProfile(meta?.nutritionGoalProfile).goalWeightKg ?? null;
    const start = findStart.get(clientId);
    // Of a goal that the client has changed since, nobody knows where it began.
    return {
      weightGoalKg,
      weightGoalStartKg: start?.goal_kg === weightGoalKg ? Number(start?.start_kg) : null,
    };
  };

  return {
    readWeightGoal,

    /** Call it in a transaction. */
    read(clientId: string): ClientTargets {
      const meta = requireAccount(context, clientId).settings.userPrivateMeta;
      const goal = readWeightGoal(clientId);
      const active = findActiveTarget(rows, clientId);
      const nutritionTarget = active && {
        dailyKcal: active.dailyKcal ?? null,
        proteinG: active.proteinG ?? null,
        carbG: active.carbG ?? null,
        fatG: active.fatG ?? null,
        goalType: active.goalType ?? null,
        targetRatePctBWPerWeek: active.targetRatePctBWPerWeek ?? null,
      };
      const [weighIn] = rows
        .readAll(clientId, 'weight_log')
        .toSorted((one, other) => Date.parse(other.recordedAt) - Date.parse(one.recordedAt));
      return {
        ...goal,
        weightKg: weighIn?.weightKg ?? meta?.weightKg ?? null,
        nutritionTarget,
        updatedAt: timeOf(clientId, 'targets', [goal.weightGoalKg, nutritionTarget]),
      };
    },

    write(clientId: string, body: Record<string, unknown>, before: ClientTargets) {
      const weightBefore = before.weightGoalKg ?? null;
      const weightGoalKg = body.weightGoalKg === undefined ? weightBefore : readGoalWeight(body.weightGoalKg);
      if (weightGoalKg !== weightBefore) {
        const { settings } = requireAccount(context, clientId);
        const { goalWeightKg: _, ...profile } = readGoalProfile(
          settings.userPrivateMeta?.nutritionGoalProfile,
        );
        const nutritionGoalProfile = {
          ...profile,
          ...(weightGoalKg !== null && { goalWeightKg: weightGoalKg }),
        };
        const userPrivateMeta = { ...settings.userPrivateMeta, nutritionGoalProfile };
        changeAccount(context, clientId, { settings: { ...settings, userPrivateMeta } });
        if (weightGoalKg !== null && before.weightKg) writeStart.run(clientId, weightGoalKg, before.weightKg);
      }
      if (body.nutritionTarget === undefined || body.nutritionTarget === null) return;
      const plan = readNutritionPlan({ targetRatePctBWPerWeek: 0, ...withoutNulls(body.nutritionTarget) });
      const known = before.nutritionTarget;
      const isSame = (['dailyKcal', 'proteinG', 'carbG', 'fatG', 'goalType'] as const).every(
        (name) => plan[name] === known?.[name],
      );
      if (!isSame) nutritionTargets.replace(clientId, { ...plan, isCoachAssigned: true });
    },
  };
});

const withoutNulls = (sent: unknown) =>
  Object.fromEntries(Object.entries(readRecord(sent)).filter(([, value]) => value !== null));

function readGoalWeight(value: unknown): number | null {
  if (value === null || value === undefined) return null;
  if (typeof value !== 'number' || !isValidBodyWeightKg(value)) {
    throw badInput('weightGoalKg', 'is no weight that people have');
  }
  return value;
}
