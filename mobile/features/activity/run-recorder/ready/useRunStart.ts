import { getActivity } from '@corvanta/shared/src/activity/catalogue';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { gpsProfileForActivityCategory } from '@corvanta/shared/src/activity/recording/gpsProfiles';
import type { GuidedRun } from '@corvanta/shared/src/activity/run-plans/GuidedRun';
import { useState } from 'react';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { useLocalization } from '#/lib/localization/useLocalization';
import { locationAccess, requestRunLocationPermission } from '../../recording/locationAccess';
import { startRunRecording } from '../../recording/runTracker';
import { followedRoute, type FollowOptions, toFollowedRoute } from '../../route-guidance/followedRoute';
import type { FollowRouteTarget } from '../../route-guidance/followRouteTarget';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { openAppSettings } from '#/platform/links/appSettings';

interface RunStart {
  activityId: string;
  guidedRun?: GuidedRun | undefined;
  route?: FollowRouteTarget | null | undefined;
  onClearRoute?: (() => void) | undefined;
  showAlert: (alert: AlertInfo) => void;
}

/** Asks for what a recording needs, and begins it. */
export function useRunStart({ activityId, guidedRun, route, onClearRoute, showAlert }: RunStart) {
  const { t } = useLocalization();
  const [options, setOptions] = useState<FollowOptions>({ reversed: false, turnCues: true, ghost: true });

  const prepare = async (): Promise<boolean> => {
    if (await requestRunLocationPermission({ background: true })) return true;
    // A recording shows a notification. So it goes on behind other apps with what Android allows "while using the app".
    if (locationAccess.getSnapshot().precise === 'granted') return true;
    showAlert({
      title: t('Your location is needed'),
      description: t(
        'Allow this app to see exactly where you are, also in the background. Then press Start again.',
      ),
      action: openAppSettings ? { label: t('Settings'), onPress: openAppSettings } : undefined,
    });
    return false;
  };

  const start = async (place: LngLat | null) => {
    const gps = gpsProfileForActivityCategory(getActivity(activityId)?.category ?? '');
    // The guidance finds its route with the first position. Without the device's copy it lasts until the app closes.
    if (route) followedRoute.update(() => toFollowedRoute(route, options, place)).catch(reportUnexpected);
    const isStarted = await startRunRecording(gps, {
      activityId,
      ...(guidedRun && { guidedRun }),
      ...(route && { followedRouteId: route.routeId }),
    });
    if (isStarted) return onClearRoute?.();
    showAlert({
      title: t('The recording could not start'),
      description: t('Your phone does not let this app follow you at the moment. Please try again.'),
    });
  };

  const changeOptions = (changes: Partial<FollowOptions>) => setOptions((now) => ({ ...now, ...changes }));
  return { prepare, start, options, changeOptions };
}
