import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { onUserChange } from '#/lib/session/userChange';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** Activities as this device has seen them last, by their ids. Lists that were read earlier take them from here. */
export const changedActivities = createExternalStore<ReadonlyMap<string, FitnessActivity>>({
  initialValue: new Map(),
});

export const keepActivity = (activity: FitnessActivity) =>
  changedActivities.update((known) => new Map(known).set(activity.fitnessActivityId, activity));

onUserChange(() => void changedActivities.set(new Map()));

/** An activity of a list or an answer, or what has been learnt of it since. Lists leave the track out, so it stays. */
export function toLatest(
  activity: FitnessActivity,
  known: ReadonlyMap<string, FitnessActivity>,
): FitnessActivity {
  const other = known.get(activity.fitnessActivityId);
  const isAsNew = other && (other.updatedAt ?? '') >= (activity.updatedAt ?? '');
  return isAsNew ? { ...activity, ...other } : activity;
}
