import type { Group, PlanEntry } from '../Told.ts';

/** What the imports' other parts know of a group. */
export const inGroup = (entry: PlanEntry, group: Group | undefined): PlanEntry =>
  group
    ? {
        ...entry,
        group,
        exerciseGroupId: String(group.id),
        exerciseGroupName: group.name,
        exerciseGroupType: group.type,
      }
    : entry;
