import { useEffect } from 'react';
import { leaderboardRail } from '#/features/activity/run-recorder/ActivityLeaderboardRail';
import { ComingPart } from '#/components/lazy/ComingPart';
import { ComingSheet } from '#/components/lazy/ComingSheet';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import {
  type WorkoutCommentsProps,
  workoutComments,
} from '#/features/training/workout-detail/workoutComments';
import { useGetUnreadNotificationCount } from '#/lib/api/hooks/useGetUnreadNotificationCount.generated';
import { connectLive } from '#/lib/live/live';
import { refreshNotificationInbox } from '#/lib/notifications/notificationInbox';
import { useAuth } from '#/lib/session/useAuth';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { inboxActivity } from '#/shell/chrome/inboxActivity';

const NotificationsList = createLazyPart(
  async () => (await import('../notifications/NotificationsList')).NotificationsList,
  () => <ComingPart />,
);
const Comments = createLazyPart<WorkoutCommentsProps>(
  async () => (await import('#/features/reactions/comments/FeedCommentBottomSheet')).FeedCommentBottomSheet,
  ({ visible, onClose }) => <ComingSheet visible={visible} onClose={onClose} />,
);

const DistanceRail = createLazyPart(async () => (await import('../leaderboard/DistanceRail')).DistanceRail);

const unreadCount = createExternalStore({ initialValue: 0 });

/** Gives other parts of the app what people say and do. */
export function PeopleHost() {
  const userId = useAuth().authData?.userInfo.userId;
  const { data } = useGetUnreadNotificationCount({ shouldFetch: userId !== undefined });
  const count = Number(data?.data ?? 0);
  useEffect(() => void unreadCount.set(userId ? count : 0), [count, userId]);
  useEffect(() => {
    const { disconnect } = connectLive({
      onEvent: ({ type }) => type === 'notifications' && refreshNotificationInbox(),
      onStatus: (status) => status === 'connected' && refreshNotificationInbox(),
    });
    return disconnect;
  }, []);
  useEffect(() => {
    const takeBack = [
      inboxActivity.fill({ draw: () => <NotificationsList />, unreadCount }),
      workoutComments.fill({ Comments }),
      leaderboardRail.fill({ RailBody: DistanceRail }),
    ];
    return () => takeBack.forEach((empty) => empty());
  }, []);
  return null;
}
