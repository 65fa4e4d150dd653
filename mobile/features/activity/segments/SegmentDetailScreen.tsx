import { activityDisplayLabel } from '@corvanta/shared/src/activity/activityTypes';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemedBackground } from '#/components/background/ThemedBackground';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton, useGoBack } from '#/components/header/ScreenHeaderButton';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { EmptyState } from '#/components/kit/EmptyState';
import { SegmentRouteMap } from '#/components/map/SegmentRouteMap';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { getErrorMessage, getFailureStatus } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { SegmentLeaderboard } from './detail/SegmentLeaderboard';
import { SegmentStats } from './detail/SegmentStats';
import { deleteSegment } from './segmentCalls';
import { useRefreshSegments, useSegment } from './useSegments';

/** One segment: where it leads, what it is like, and who was fastest. */
export function SegmentDetailScreen() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const { segmentId } = useRootRouteParams<'SegmentDetail'>();
  const { data: segment, error, mutate } = useSegment(segmentId);
  const ownId = useAuth().authData?.userInfo.creatorProfileId;
  return (
    <ThemedBackground>
      <ScreenHeader
        title={t('Segment')}
        right={segment && segment.creatorProfileId === ownId && <OwnerMenu segment={segment} />}
      />
      {segment ? (
        <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + spacing.xl }]}>
          <Overview segment={segment} />
          <SegmentLeaderboard segment={segment} />
        </ScrollView>
      ) : segment === null || getFailureStatus(error) === 404 ? (
        <EmptyState
          icon="flag-outline"
          title={t('This segment is not there')}
          message={t('Its maker may have deleted it.')}
        />
      ) : error ? (
        <ErrorState variant="full" title={t('The segment could not be loaded')} onRetry={() => mutate()} />
      ) : (
        <View style={styles.page}>
          <Bone height={280} borderRadius={16} />
          <Bone width="60%" height={28} delay={60} />
          <Bone height={84} borderRadius={16} delay={120} />
        </View>
      )}
    </ThemedBackground>
  );
}

function Overview({ segment }: { segment: Segment }) {
  const { t } = useLocalization();
  const { name, polyline, activityType, bestEffort } = segment;
  const color = useRouteColor(activityType);
  const places = useMemo(() => decodePolyline(polyline).map(toLngLat), [polyline]);
  return (
    <>
      <SegmentRouteMap places={places} color={color} />
      <View style={styles.head}>
        <Text variant="h2" role="heading">
          {name}
        </Text>
        <Text color="textSecondary">{t(activityDisplayLabel(activityType))}</Text>
      </View>
      <Card>
        <SegmentStats stretch={segment} effort={bestEffort} effortLabel={t('Your best')} />
      </Card>
    </>
  );
}

function OwnerMenu({ segment: { segmentId, name } }: { segment: Segment }) {
  const { t } = useLocalization();
  const goBack = useGoBack();
  const refreshSegments = useRefreshSegments();
  const [isOpen, setOpen] = useState(false);
  const { guard } = useSubmitGuard();
  const remove = () =>
    guard(async (once) => {
      try {
        await deleteSegment(segmentId, once);
        goBack();
        void refreshSegments();
        toast.success(t('Segment deleted'));
      } catch (failure) {
        toast.error(getErrorMessage(failure, t('Check your connection and try again.')));
      }
    });
  return (
    <>
      <ScreenHeaderButton
        icon="ellipsis-horizontal"
        accessibilityLabel={t('More')}
        onPress={() => setOpen(true)}
      />
      <SheetMenu
        visible={isOpen}
        onClose={() => setOpen(false)}
        items={[
          {
            icon: 'trash-outline',
            title: t('Delete segment'),
            destructive: true,
            onPress: remove,
            confirm: {
              title: t('Delete {name}?', { name }),
              message: t('Everybody loses their times on it.'),
              confirmLabel: t('Delete'),
            },
          },
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.xl },
  head: { gap: spacing.xs },
});
