import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeaderBackButton } from '#/components/header/ScreenHeaderButton';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { EmptyState } from '#/components/kit/EmptyState';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useActivity } from '../activity-post/useActivity';
import { Replay } from './stage/Replay';
import { STAGE, STAGE_THEME } from './stage/stageColors';
import { StaticNoise } from './stage/StaticNoise';

/** An activity's way as a short film over the map. */
export function ActivityReplayScreen() {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { fitnessActivityId } = useRootRouteParams<'ActivityReplay'>();
  useStatusBarText('light');
  const { activity, isOwner, isMissing, hasFailed, retry } = useActivity(fitnessActivityId);
  return (
    <FixedDarkTheme colors={STAGE_THEME}>
      <View style={styles.screen}>
        {activity?.routePolyline?.trim() ? (
          <Replay key={fitnessActivityId} activity={activity} isOwner={isOwner} />
        ) : (
          <>
            {activity ? (
              <EmptyState
                icon="map-outline"
                title={t('There is no way to replay')}
                message={t('This activity was recorded without its route.')}
              />
            ) : isMissing ? (
              <EmptyState
                icon="eye-off-outline"
                title={t('This activity is not there')}
                message={t('Its owner may have hidden it.')}
              />
            ) : hasFailed ? (
              <ErrorState
                variant="full"
                title={t('This activity could not be loaded')}
                message={t('Check your connection and try again.')}
                onRetry={retry}
              />
            ) : (
              <StaticNoise />
            )}
            <View style={[styles.back, { top: top + spacing.sm }]}>
              <ScreenHeaderBackButton onPicture />
            </View>
          </>
        )}
      </View>
    </FixedDarkTheme>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: STAGE.ground },
  back: { position: 'absolute', left: spacing.sm },
});
