import { groupBy } from '../utils/groupBy.ts';
import type { GoalInstance } from './GoalInstance.ts';
import {
  type GoalLayoutItem,
  goalIdOrder,
  isSectionItem,
  layoutKeyOf,
  owningSectionId,
  type SectionItem,
} from './goalLayoutItems.ts';

export type GoalRow =
  | { key: string; type: 'goal'; goal: GoalInstance }
  /** Closed headings still tell how their goals stand. */
  | { key: string; type: 'section'; section: SectionItem; memberGoalIds: readonly string[] };

/** The list as it is kept, with the goals at its end that it doesn't know yet, such as those of friends. */
export function withMissingGoals(
  items: readonly GoalLayoutItem[],
  goals: readonly GoalInstance[],
): readonly GoalLayoutItem[] {
  const known = new Set(goalIdOrder(items));
  const missing = goals.filter(({ goalInstanceId }) => !known.has(goalInstanceId));
  if (missing.length === 0) return items;
  return [...items, ...missing.map(({ goalInstanceId }) => ({ type: 'goal', goalInstanceId }) as const)];
}

/** What the goals list shows of the goals that are due. */
export function buildGoalRows(items: readonly GoalLayoutItem[], due: readonly GoalInstance[]): GoalRow[] {
  const goals = new Map(due.map((goal) => [goal.goalInstanceId, goal]));
  const members = groupBy(goals.keys(), (id) => owningSectionId(items, id));
  let isClosed = false;
  return items.flatMap((item): GoalRow[] => {
    const key = layoutKeyOf(item);
    if (isSectionItem(item)) {
      isClosed = item.isCollapsed === true;
      return [{ key, type: 'section', section: item, memberGoalIds: members.get(key) ?? [] }];
    }
    const goal = goals.get(item.goalInstanceId);
    return goal && !isClosed ? [{ key, type: 'goal', goal }] : [];
  });
}
