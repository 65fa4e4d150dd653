import { suggestGoal } from '@corvanta/shared/src/api/client/suggestGoal.generated';
import type { GoalSuggestion } from '@corvanta/shared/src/goals/GoalConfig';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

const GOAL_SUGGESTION_TIMEOUT_MS = 7000;

/** Asks the server for a set-up that fits a goal's name. Without an answer, the form begins with its defaults. */
export async function fetchGoalSuggestion(name: string): Promise<GoalSuggestion> {
  try {
    const { data } = await suggestGoal({ name }, { timeoutMs: GOAL_SUGGESTION_TIMEOUT_MS });
    return isRecord(data) ? data : null;
  } catch {
    return null;
  }
}
