import type { NotificationTypeEnum } from '@corvanta/shared/src/api/valueSets/notificationTypeEnum.generated';
import {
  formPlaceOf,
  parseCoachingFormNotificationTarget,
} from '@corvanta/shared/src/coaching/forms/formNotification';
import type { ReminderType } from '#/features/notifications/reminders/reminderTypes';
import { type ChallengeInvite, readChallengeInvite } from '#/lib/notifications/arrivingMessages';
import { readNotificationData } from '#/lib/notifications/PushNotificationData';
import type { RECIPE_TIMER_NOTIFICATION_TYPE } from '#/lib/notifications/recipeTimerNotification';
import type { THRONE_TIMER_NOTIFICATION_TYPE } from '#/lib/notifications/throneTimerNotification';
import type { REST_TIMER_NOTIFICATION_TYPE } from '#/lib/notifications/restTimerNotification';
import type { ArrivedNotification } from '#/platform/notifications/notification';
import type { MainTabParams, RootStackParams } from '#/shell/navigation/rootStackParams';

export type Screen = {
  [Name in keyof RootStackParams]: { name: Name; params: RootStackParams[Name] };
}[keyof RootStackParams];

type NotificationType =
  | NotificationTypeEnum
  | ReminderType
  | typeof REST_TIMER_NOTIFICATION_TYPE
  | typeof RECIPE_TIMER_NOTIFICATION_TYPE
  | typeof THRONE_TIMER_NOTIFICATION_TYPE
  | 'PushupChallenge'
  | 'ChatMessage';

export type NotificationPlace =
  | { at: 'screen'; screen: Screen }
  | { at: 'chat' }
  | { at: 'gym'; orgId: string }
  | { at: 'challenge'; invite: ChallengeInvite };

/** The place that a tap on a notification opens. Null opens none. */
export function placeOfNotification(tapped: ArrivedNotification): NotificationPlace | null {
  const { type, deepLinkData: id, conversationId, feedItemType } = readNotificationData(tapped.data);
  // A newer server may send unknown types. For known types the compiler demands a place.
  switch (type as NotificationType | undefined) {
    case 'WorkoutReminder':
    case 'RestTimer':
    case 'StreakAtRisk':
    case 'StreakFrozen':
      return tab('WorkoutTab');
    case 'MealReminder':
    case 'FastingReminder':
      return tab('NutritionTab');
    case 'RecipeTimer':
      return id ? screen({ name: 'NutritionRecipeDetail', params: { slug: id } }) : null;
    case 'WeighInReminder':
      return screen({ name: 'WeightHistory', params: undefined });
    case 'DoseReminder':
      return tab('TodayTab');
    case 'GoalReminder':
      return id ? screen({ name: 'GoalDetail', params: { goalInstanceId: id } }) : tab('TodayTab');

    case 'Comment':
      if (id && feedItemType === 'POST') {
        return screen({ name: 'UserPost', params: { userPostId: id, openComments: true } });
      }
      if (id && feedItemType === 'ACTIVITY') {
        return screen({ name: 'ActivityPost', params: { fitnessActivityId: id, openComments: true } });
      }
      return id ? screen({ name: 'WorkoutDetail', params: { workoutId: id } }) : null;
    case 'WorkoutLike':
    case 'WorkoutCompleted':
    case 'WorkoutLogStarted':
    case 'FollowedUserWorkoutCompleted':
      return id ? screen({ name: 'WorkoutDetail', params: { workoutId: id } }) : null;
    case 'ActivityClap':
      if (id && feedItemType === 'POST') return screen({ name: 'UserPost', params: { userPostId: id } });
      return id ? screen({ name: 'ActivityPost', params: { fitnessActivityId: id } }) : null;
    case 'FollowedUserActivityCompleted':
      return id ? screen({ name: 'ActivityPost', params: { fitnessActivityId: id } }) : null;
    case 'Follow':
    case 'FollowBack':
      return id ? screen({ name: 'CreatorProfile', params: { creatorProfileId: id } }) : null;
    case 'SquadInvite':
      return tab('FeedTab', id ? { openSquadId: id } : undefined);
    case 'CoachingFormSubmitted': {
      const target = parseCoachingFormNotificationTarget(tapped.data.metadata);
      return screen(
        target
          ? { name: 'CoachClientDetail', params: formPlaceOf(target) }
          : { name: 'FeatureHub', params: { feature: 'coaches' } },
      );
    }

    case 'ChallengeInvite':
    case 'PushupChallenge': {
      const invite = readChallengeInvite(tapped);
      return invite && { at: 'challenge', invite };
    }
    case 'GymClass':
    case 'GymPayment':
      return id ? { at: 'gym', orgId: id } : tab('TodayTab');
    case 'ThroneTimerComplete':
      return screen({ name: 'FeatureHub', params: { feature: 'poop', tab: 'throne' } });
    case 'ChatMessage':
      return conversationId
        ? screen({ name: 'ChatConversation', params: { conversationId } })
        : { at: 'chat' };
    case undefined:
      return null;
  }
  return null;
}

const screen = (opened: Screen): NotificationPlace => ({ at: 'screen', screen: opened });

const tab = <Name extends keyof MainTabParams>(name: Name, params?: MainTabParams[Name]) =>
  screen({ name: 'MainTabs', params: { screen: name, params } as RootStackParams['MainTabs'] });
