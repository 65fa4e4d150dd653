import { getActivity } from '@corvanta/shared/src/activity/catalogue';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** Opens the recorder that suits an activity of the catalogue. */
export function navigateToActivityRecorder(
  navigation: Pick<RootStackNavigation, 'navigate'>,
  activityId: string,
) {
  if (getActivity(activityId)?.gps) return navigation.navigate('RecordActivity', { activityId });
  if (activityId === 'swimming') return navigation.navigate('StartSwimSession');
  if (activityId === 'dance') return navigation.navigate('StartDanceSession');
  navigation.navigate('StartActivitySession', { activityId });
}
