import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { keepActivity } from '#/features/activity/finished-recordings/changedActivities';

/** Opens an activity's own screen. */
export function useOpenActivity() {
  const navigation = useRootStackNavigation();
  return ({ activity, post }: PastActivity) => {
    // The page shows what the list knows until the server has told the rest.
    if (post) keepActivity(post);
    navigation.navigate('ActivityPost', { fitnessActivityId: activity.fitnessActivityId });
  };
}
