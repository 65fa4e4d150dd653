import type { Acknowledgement } from '@corvanta/shared/src/sync/protocol';
import type { ServerContext } from '../context.ts';
import { countTrackedGoals } from './countTracked.ts';
import { openSharedGoals } from './sharedGoals.ts';

const SOURCES = [
  ['workouts', 'WORKOUT'],
  ['daily_activities', 'STEPS'],
  ['diary_entries', 'NUTRITION'],
  ['nutrition_targets', 'NUTRITION'],
] as const;

/** What a device has just sent may change other people's copies of a goal, and goals that fill themselves. */
export function followGoals(
  context: ServerContext,
  userId: string,
  accepted: Readonly<Record<string, Acknowledgement>>,
) {
  const goals = openSharedGoals(context);
  const { created = [], updated = [], deleted = [] } = accepted.goal_instances ?? {};
  for (const id of deleted) goals.end(id);
  for (const id of [...created, ...updated]) goals.share(id);
  if (created.length + updated.length > 0) {
    countTrackedGoals(context, userId);
    return;
  }
  const changed = SOURCES.flatMap(([table, source]) => (hasChanges(accepted[table]) ? [source] : []));
  if (changed.length > 0) countTrackedGoals(context, userId, changed);
}

const hasChanges = (accepted: Acknowledgement | undefined) =>
  accepted !== undefined && accepted.created.length + accepted.updated.length + accepted.deleted.length > 0;
