import type { GoalInstance } from './GoalInstance.ts';
import { type GoalLayoutItem, isSectionItem } from './goalLayoutItems.ts';

export interface SharedGoalGroup {
  key: string;
  /** Null for the goals that stand under no heading. */
  title: string | null;
  goals: GoalInstance[];
}

export const isSharedGoal = ({ memberCount = 1, visibility = 'PRIVATE' }: GoalInstance) =>
  memberCount > 1 || visibility !== 'PRIVATE';

/** The shared goals under the headings of the person's list, or null when none of them stands under one. */
export function groupSharedGoalsByHeading(
  goals: readonly GoalInstance[],
  items: readonly GoalLayoutItem[],
): SharedGoalGroup[] | null {
  const left = new Map(goals.map((goal) => [goal.goalInstanceId, goal]));
  const groups: SharedGoalGroup[] = [];
  for (const item of items) {
    if (isSectionItem(item)) {
      groups.push({ key: item.sectionId, title: item.title, goals: [] });
      continue;
    }
    const goal = left.get(item.goalInstanceId);
    const group = groups.at(-1);
    if (!goal || !group) continue;
    group.goals.push(goal);
    left.delete(item.goalInstanceId);
  }
  const filled = groups.filter((group) => group.goals.length > 0);
  if (filled.length === 0) return null;
  return left.size > 0
    ? [...filled, { key: 'shared-ungrouped', title: null, goals: [...left.values()] }]
    : filled;
}
