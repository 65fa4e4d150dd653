import { randomUUID } from 'node:crypto';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { requireAccount } from '../account/accounts.ts';
import { findRecords } from '../activity/activityRecords.ts';
import { openActivityRows } from '../activity/activityRows.ts';
import type { ServerContext } from '../context.ts';
import { activityHistory } from '../activity/sample-activities/activityHistory.ts';

export function giveActivities(
  context: ServerContext,
  userId: string,
  { count, days }: { count: number; days: number },
) {
  const { creatorProfileId } = requireAccount(context, userId);
  const activities = openActivityRows(context);
  const given: FitnessActivity[] = [];
  for (const request of activityHistory({ count, days, nowMs: context.now() })) {
    const earlier = given.filter(({ activityType }) => activityType === request.activityType);
    const activity = {
      ...request,
      fitnessActivityId: randomUUID(),
      creatorProfileId,
      recordsTouched: findRecords(request, earlier),
    };
    given.push(activities.keep(userId, activity));
  }
}
