import type { ServerRunPlan } from '@corvanta/shared/src/activity/run-plans/ServerRunPlan';
import type { LocalRunPlanRecord } from './localRunPlan';

type Settlement =
  | 'same'
  /** The device's plan is the newer one. */
  | 'send'
  /** The device's takes the place of the server's, which is put away. */
  | 'replace'
  /** The server's is. */
  | 'take'
  /** Both were changed: the server's stays, and the person is told. */
  | 'conflict'
  /** The plan was ended on another device. */
  | 'drop';

/** What is to be done about the plan on this device and the one that the server has as active. */
export function settleRunPlan(local: LocalRunPlanRecord | null, active: ServerRunPlan | null): Settlement {
  if (!local) return active ? 'take' : 'same';
  const { token, synced, sent } = local;
  if (active && synced?.isReplaced && synced.planId === active.userRunningPlanId) return 'replace';
  // Only its answer got lost.
  if (active && sent === active.recipeToken) return token === sent ? 'take' : 'send';
  if (synced?.isReplaced) return active ? 'conflict' : 'send';
  const isChanged = synced?.token !== token;
  if (!active) return isChanged ? 'send' : 'drop';
  const isBase = synced?.planId === active.userRunningPlanId && synced.revision === active.revision;
  if (isBase) return isChanged ? 'send' : 'take';
  return isChanged && token !== active.recipeToken ? 'conflict' : 'take';
}
