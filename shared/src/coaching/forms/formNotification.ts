import type { NotificationItem } from '../../notifications/NotificationItem.ts';
import { readMetadata } from '../../notifications/readMetadata.ts';
import { isUuid } from '../../utils/isUuid.ts';

/** Which answers a notification tells a coach about. */
export interface CoachingFormNotificationTarget {
  /** The coach: somebody else may use the phone by now. */
  recipientUserId: string;
  /** The client's creator profile. */
  clientId: string;
  relationshipId: string;
  assignmentId: string;
  formName?: string;
}

const NOBODY = '00000000-0000-0000-0000-000000000000';
const LONGEST_NAME = 120;

function toId(value: unknown): string | null {
  const id = typeof value === 'string' ? value.toLowerCase() : '';
  return isUuid(id) && id !== NOBODY ? id : null;
}

/** What opens the answers: the parameters of the client's page, in the app and in its address. */
export const formPlaceOf = (target: CoachingFormNotificationTarget) => ({
  clientId: target.clientId,
  formId: target.assignmentId,
  relationshipId: target.relationshipId,
  coachingAccountId: target.recipientUserId,
});

export function parseCoachingFormNotificationTarget(value: unknown): CoachingFormNotificationTarget | null {
  const metadata = readMetadata(value);
  const recipientUserId = toId(metadata.recipientUserId);
  const clientId = toId(metadata.clientId);
  const relationshipId = toId(metadata.relationshipId);
  const assignmentId = toId(metadata.assignmentId);
  if (!recipientUserId || !clientId || !relationshipId || !assignmentId) return null;
  const formName = typeof metadata.formName === 'string' ? metadata.formName.trim() : '';
  return {
    recipientUserId,
    clientId,
    relationshipId,
    assignmentId,
    ...(formName && formName.length <= LONGEST_NAME && { formName }),
  };
}

/** Where a notification leads the person who is signed in. Null when it is about something else or for somebody else. */
export function coachingFormNotificationTarget(
  {
    notificationType,
    metadata,
    relatedEntityId,
  }: Pick<NotificationItem, 'notificationType' | 'metadata' | 'relatedEntityId'>,
  userId: unknown,
): CoachingFormNotificationTarget | null {
  if (notificationType !== 'CoachingFormSubmitted') return null;
  const target = parseCoachingFormNotificationTarget(metadata);
  return target && toId(relatedEntityId) === target.assignmentId && toId(userId) === target.recipientUserId
    ? target
    : null;
}
