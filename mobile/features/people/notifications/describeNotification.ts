import { parseCoachingFormNotificationTarget } from '@corvanta/shared/src/coaching/forms/formNotification';
import { describeClassNews } from '@corvanta/shared/src/gyms/classes/classNews';
import { describePaymentNews } from '@corvanta/shared/src/gyms/offers/paymentNews';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { readMetadata } from '@corvanta/shared/src/notifications/readMetadata';
import type { IconName } from '#/components/type/Icon';
import { getSquadInvite } from './notificationRows';

interface Described {
  text: Phrase;
  icon: IconName;
}

/** What happened, in one sentence. Undefined for a type that this version doesn't know. */
export function describeNotification(notification: NotificationItem, name: string): Described | undefined {
  const { feedItemType, text } = readMetadata(notification.metadata);
  switch (notification.notificationType) {
    case 'Follow':
      return { text: phrase('{name} follows you', { name }), icon: 'person-add' };
    case 'FollowBack':
      return { text: phrase('{name} follows you back', { name }), icon: 'people' };
    case 'WorkoutLike':
      return { text: phrase('{name} cheered your workout', { name }), icon: 'flame' };
    case 'ActivityClap':
      return feedItemType === 'POST'
        ? { text: phrase('{name} cheered your post', { name }), icon: 'flame' }
        : { text: phrase('{name} cheered your activity', { name }), icon: 'flame' };
    case 'Comment':
      return typeof text === 'string'
        ? { text: phrase('{name} wrote: “{text}”', { name, text }), icon: 'chatbubble' }
        : { text: phrase('{name} wrote a comment', { name }), icon: 'chatbubble' };
    case 'WorkoutCompleted':
      return { text: phrase('Your workout is saved'), icon: 'checkmark-circle' };
    case 'WorkoutLogStarted':
      return { text: phrase('{name} is training right now', { name }), icon: 'barbell' };
    case 'FollowedUserWorkoutCompleted':
      return { text: phrase('{name} has finished a workout', { name }), icon: 'barbell' };
    case 'FollowedUserActivityCompleted':
      return { text: phrase('{name} was active', { name }), icon: 'walk' };
    case 'StreakAtRisk':
      return { text: phrase('Your streak ends today. A short workout keeps it.'), icon: 'flame' };
    case 'StreakFrozen':
      return { text: phrase('Your streak was kept for a day'), icon: 'snow' };
    case 'SquadInvite': {
      const squad = getSquadInvite(notification)?.squadName;
      return squad
        ? { text: phrase('{name} added you to {squad}', { name, squad }), icon: 'people' }
        : { text: phrase('{name} added you to a squad', { name }), icon: 'people' };
    }
    case 'ChallengeInvite':
      return { text: phrase('{name} challenges you to push-ups', { name }), icon: 'fitness' };
    case 'CoachingFormSubmitted': {
      const form = parseCoachingFormNotificationTarget(notification.metadata)?.formName;
      return {
        text: form
          ? phrase('{name} submitted {form}', { name, form })
          : phrase('{name} submitted a coaching form', { name }),
        icon: 'document-text',
      };
    }
    case 'GymClass': {
      const text = describeClassNews(readMetadata(notification.metadata));
      return text ? { text, icon: 'calendar' } : undefined;
    }
    case 'GymPayment': {
      const text = describePaymentNews(readMetadata(notification.metadata));
      return text ? { text, icon: 'card' } : undefined;
    }
    case undefined:
      return undefined;
  }
}
