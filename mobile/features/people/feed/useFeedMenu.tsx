import { deleteUserPost } from '@corvanta/shared/src/api/client/deleteUserPost.generated';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { FeedItem } from '@corvanta/shared/src/people/FeedItem';
import { useCallback, useState } from 'react';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { ActivityMenu } from '#/features/activity/activity-post/ActivityMenu';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useWorkoutActions } from '#/features/training/workout-actions/useWorkoutActions';
import { WorkoutMenu } from '#/features/training/workout-actions/WorkoutMenu';
import { getErrorMessage, passIfGone } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { announceRemoval } from './feedNews';

/** One menu of each kind for all cards, which keep no state of their own. */
export function useFeedMenu() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const actions = useWorkoutActions();
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const ownId = useAuth().authData?.userInfo?.creatorProfileId;
  const { alertProps, showAlert } = useAlertDialog();
  const [chosen, setChosen] = useState<FeedItem | null>(null);
  const [isOpen, setIsOpen] = useState(false);
  const openMenu = useCallback((feedItem: FeedItem) => {
    setChosen(feedItem);
    setIsOpen(true);
  }, []);
  const close = () => setIsOpen(false);
  const isOwner = chosen?.creatorProfileId === ownId;
  const { feedItemType, feedItemId = '', creatorProfileId = '' } = chosen ?? {};

  const deletePost = async () => {
    try {
      await deleteUserPost(feedItemId, { once: {} }).catch(passIfGone);
      announceRemoval(feedItemId);
    } catch (failure) {
      showAlert({
        title: t('Unable to remove item'),
        description: getErrorMessage(failure, t('Please try again.')),
      });
    }
  };

  const menus = (
    <>
      <WorkoutMenu
        isOwner={isOwner}
        workout={feedItemType === 'WORKOUT' ? (chosen?.workout ?? null) : null}
        visible={isOpen && feedItemType === 'WORKOUT'}
        onClose={close}
        actions={actions}
        onStart={(workout) => !isStarting && startWorkoutFromTemplate(workout)}
        onDeleted={() => announceRemoval(feedItemId)}
      />
      <ActivityMenu
        isOwner={isOwner}
        activity={
          feedItemType === 'ACTIVITY'
            ? ((chosen?.fitnessActivity as FitnessActivity | undefined) ?? null)
            : null
        }
        visible={isOpen && feedItemType === 'ACTIVITY'}
        onClose={close}
      />
      <SheetMenu
        visible={isOpen && feedItemType === 'POST'}
        onClose={close}
        items={[
          {
            title: t('Open the profile'),
            icon: 'person-outline',
            onPress: () => navigation.navigate('CreatorProfile', { creatorProfileId }),
          },
          isOwner && {
            title: t('Delete post'),
            icon: 'trash-outline',
            destructive: true,
            onPress: deletePost,
            confirm: {
              title: t('Delete this post?'),
              message: t('Its comments and high fives go with it.'),
              confirmLabel: t('Delete'),
            },
          },
        ]}
      />
      <StartDialogs {...dialogs} />
      <AlertDialog {...alertProps} />
    </>
  );
  return { openMenu, menus };
}
