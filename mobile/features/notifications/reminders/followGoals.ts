import { observeLocalGoalInstances } from '#/db/goals/goalTables';
import { resyncLocalReminders } from './resyncLocalReminders';

let isFollowing = false;

/** Plans anew when a goal was renamed or is gone, also when that was done on another device. */
export function followGoals(): void {
  if (isFollowing) return;
  isFollowing = true;
  let known: string | undefined;
  observeLocalGoalInstances().subscribe(
    (goals) => {
      const names = JSON.stringify(goals.map(({ goalInstanceId, name }) => [goalInstanceId, name]));
      if (known !== undefined && names !== known) void resyncLocalReminders('preferences');
      known = names;
    },
    () => {
      isFollowing = false;
    },
  );
}
