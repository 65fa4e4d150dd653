import { getFitnessActivityById } from '@corvanta/shared/src/api/client/getFitnessActivityById.generated';
import type { NotificationItem } from '@corvanta/shared/src/notifications/NotificationItem';
import { readMetadata } from '@corvanta/shared/src/notifications/readMetadata';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openGymSection } from '#/shell/requests/gymSection';
import { notificationPlaces } from './notificationPlaces';

/** Opens what a notification is about. `onLeave` runs right before another page opens. */
export function useOpenNotification(onLeave: () => void) {
  const navigation = useRootStackNavigation();

  const openActivity = async (fitnessActivityId: string, openComments = false) => {
    onLeave();
    try {
      // One that has been deleted or hidden since opens nothing.
      await getFitnessActivityById(fitnessActivityId);
      navigation.navigate('ActivityPost', { fitnessActivityId, ...(openComments && { openComments }) });
    } catch {
      // The person stays where they are.
    }
  };

  return (notification: NotificationItem): void => {
    const { notificationType, relatedEntityId, workoutReference, actorCreatorProfile } = notification;
    const openComments = notificationType === 'Comment';
    const { feedItemType } = readMetadata(notification.metadata);
    switch (notificationType) {
      case 'CoachingFormSubmitted':
        if (notificationPlaces.get().openCoachingForm?.(notification)) onLeave();
        return;
      case 'Comment':
      case 'ActivityClap':
        if (relatedEntityId && feedItemType === 'POST') {
          onLeave();
          return navigation.navigate('UserPost', { userPostId: relatedEntityId, openComments });
        }
        if (relatedEntityId && (feedItemType === 'ACTIVITY' || !openComments)) {
          return void openActivity(relatedEntityId, openComments);
        }
        break;
      case 'FollowedUserActivityCompleted':
        return relatedEntityId ? void openActivity(relatedEntityId) : undefined;
      case 'WorkoutLike':
      case 'WorkoutCompleted':
      case 'WorkoutLogStarted':
      case 'FollowedUserWorkoutCompleted':
        break;
      case 'Follow':
      case 'FollowBack': {
        const creatorProfileId = actorCreatorProfile?.creatorProfileId;
        if (!creatorProfileId) return;
        onLeave();
        return navigation.navigate('CreatorProfile', {
          creatorProfileId,
          initialProfile: actorCreatorProfile,
        });
      }
      case 'SquadInvite':
        if (!relatedEntityId) return;
        onLeave();
        return navigation.navigate('MainTabs', {
          screen: 'FeedTab',
          params: { openSquadId: relatedEntityId },
        });
      case 'GymClass':
      case 'GymPayment':
        if (!relatedEntityId) return;
        onLeave();
        return openGymSection(relatedEntityId);
      case 'StreakAtRisk':
      case 'StreakFrozen':
      case 'ChallengeInvite':
      case undefined:
        return;
    }
    const workoutId = workoutReference?.workoutId ?? relatedEntityId;
    if (!workoutId) return;
    onLeave();
    navigation.navigate('WorkoutDetail', { workoutId, ...(openComments && { openComments }) });
  };
}
