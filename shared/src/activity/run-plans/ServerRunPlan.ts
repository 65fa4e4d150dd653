import type { UserRunningPlanStatusEnum } from '../../api/valueSets/userRunningPlanStatusEnum.generated.ts';

/** A person's plan as the server keeps it. */
export interface ServerRunPlan {
  userRunningPlanId: string;
  /** Grows with every change, so that a device can't undo what another one did. */
  revision: number;
  /** The plan's key. */
  recipeToken: string;
  title: string;
  status: UserRunningPlanStatusEnum;
  /** Of the sessions that were run, on whatever device. */
  completedSessionIds: string[];
  /** When the plan itself was last changed. */
  updatedAt?: string | null;
}
