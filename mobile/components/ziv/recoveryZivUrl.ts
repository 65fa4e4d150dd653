import type { RecoveryActivity } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';

/** The assistant while it recovers in this way. */
export const recoveryZivUrl = ({ activityId }: RecoveryActivity) =>
  `${MEDIA_BASE_URL}/recovery/${activityId}.svg`;
