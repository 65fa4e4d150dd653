import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { GuidedRun } from '@corvanta/shared/src/activity/run-plans/GuidedRun';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { IconText } from '#/components/rows/IconText';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { isFollowedOnlyWhileShown } from '#/platform/location/whileShown';
import { locationAccess } from '../../recording/locationAccess';
import type { FollowOptions } from '../../route-guidance/followedRoute';
import type { FollowRouteTarget } from '../../route-guidance/followRouteTarget';
import type { GpsSignal } from '#/components/help/gpsSignals';
import { ActivityRow } from './ActivityRow';
import { RouteRow } from './RouteRow';

interface ReadyPanelProps {
  activityId: string;
  signal: GpsSignal;
  onChangeActivity: () => void;
  guidedRun?: GuidedRun | undefined;
  route?: FollowRouteTarget | null | undefined;
  options: FollowOptions;
  onChangeOptions: (changes: Partial<FollowOptions>) => void;
  onClearRoute?: (() => void) | undefined;
  onStart: () => unknown;
}

/** What will be recorded, and the start. */
export function ReadyPanel(props: ReadyPanelProps) {
  const {
    activityId,
    signal,
    onChangeActivity,
    guidedRun,
    route,
    options,
    onChangeOptions,
    onClearRoute,
    onStart,
  } = props;
  const { t } = useLocalization();
  const { foreground, precise } = useExternalStore(locationAccess);
  return (
    <View style={styles.panel}>
      <ActivityRow activityId={activityId} onPress={onChangeActivity} />
      {guidedRun && <IconText icon="headset-outline" text={t(guidedRun.run.title)} />}
      {route && (
        <RouteRow route={route} options={options} onChange={onChangeOptions} onClear={onClearRoute} />
      )}
      <Text variant="bodySmall" color="textSecondary">
        {t(hintFor(foreground === 'denied', precise === 'denied', signal))}
      </Text>
      <Button size="lg" title={t('Start')} icon="play" haptic="medium" onPress={onStart} />
    </View>
  );
}

function hintFor(isRefused: boolean, isVague: boolean, signal: GpsSignal) {
  if (isRefused) return phrase('Allow this app to see where you are, and your way is drawn on the map.');
  if (isVague) return phrase('Allow the exact location: the rough one is not enough for a way on the map.');
  if (signal === 'searching') return phrase('Looking for you. It goes faster under the open sky.');
  return isFollowedOnlyWhileShown
    ? phrase('Keep this page open while you move: browsers follow nobody in the background.')
    : phrase('Ready. You can put your phone away once you have started.');
}

const styles = StyleSheet.create({ panel: { gap: spacing.lg } });
