import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import type { RouteDetails } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { DOCKED_CTA_CLEARANCE } from '#/components/docked/dockedRowMetrics';
import { DockedCta } from '#/components/docked/DockedCta';
import { DockedRow } from '#/components/docked/DockedRow';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { SegmentRouteMap } from '#/components/map/SegmentRouteMap';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { GarminSendCard } from '#/features/health/garmin/GarminSendCard';
import { useGetRoute } from '#/lib/api/hooks/useGetRoute.generated';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { HeightProfile } from '../heights/HeightProfile';
import { RouteAttempts } from './detail/RouteAttempts';
import { RouteMenu } from './detail/RouteMenu';
import { useFollowRoute } from './useFollowRoute';
import { useRouteMeta } from './useRouteMeta';

/** One route: where it leads, how it climbs, and how the person has done on it. */
export function RouteDetailScreen() {
  const { t } = useLocalization();
  const { routeId } = useRootRouteParams<'RouteDetail'>();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { data, error, mutate } = useGetRoute(routeId);
  const route = data?.data;
  return (
    <ThemedBackground>
      <ScreenHeader
        title={t('Route')}
        right={
          route && (
            <ScreenHeaderButton
              icon="ellipsis-horizontal"
              accessibilityLabel={t('More')}
              onPress={() => setMenuOpen(true)}
            />
          )
        }
      />
      {route ? (
        <>
          <Content route={route} />
          <RouteMenu
            route={route}
            visible={isMenuOpen}
            onClose={() => setMenuOpen(false)}
            onChanged={() => mutate()}
          />
        </>
      ) : getFailureStatus(error) === 404 ? (
        <EmptyState
          icon="map-outline"
          title={t('This route is not there')}
          message={t('Its owner may have made it private.')}
        />
      ) : error ? (
        <ErrorState variant="full" title={t('The route could not be loaded')} onRetry={() => mutate()} />
      ) : (
        <Skeleton />
      )}
    </ThemedBackground>
  );
}

function Content({ route }: { route: RouteDetails }) {
  const { t } = useLocalization();
  const meta = useRouteMeta(route);
  const color = useRouteColor(route.activityType);
  const places = useMemo(() => decodePolyline(route.polyline).map(toLngLat), [route.polyline]);
  const follow = useFollowRoute();
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <SegmentRouteMap places={places} color={color} />
        <View style={styles.head}>
          <Text variant="h2" role="heading">
            {route.name}
          </Text>
          <Text color="textSecondary">{meta}</Text>
        </View>
        {route.elevationProfile.length > 1 && (
          <StatsSection title={t('Height', 'of a place')}>
            <HeightProfile profile={route.elevationProfile} elevationGainMeters={route.elevationGainMeters} />
          </StatsSection>
        )}
        <RouteAttempts attempts={route.attempts} />
        <GarminSendCard job={{ kind: 'route', routeId: route.routeId }} />
      </ScrollView>
      <DockedRow>
        <DockedCta icon="navigate" title={t('Follow this route')} onPress={() => follow(route)} />
      </DockedRow>
    </>
  );
}

const Skeleton = () => (
  <View style={styles.page}>
    <Bone height={280} borderRadius={16} />
    <Bone width="60%" height={28} delay={60} />
    <Bone width="80%" delay={120} />
  </View>
);

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl, paddingBottom: DOCKED_CTA_CLEARANCE + spacing.xl },
  head: { gap: spacing.xs },
});
