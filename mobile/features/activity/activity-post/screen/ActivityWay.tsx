import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SegmentRouteMap } from '#/components/map/SegmentRouteMap';
import { Button } from '#/components/kit/Button';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { HeightProfile } from '../../heights/HeightProfile';
import { useActivityColor } from '../useActivityColor';
import { WayExplorer } from '../way/WayExplorer';
import { PostSection } from './PostSection';

const HEIGHT = 220;

/** Where an activity led, and how it went up and down. A touch opens the map. */
export function ActivityWay({ activity }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const { card } = useThemeColors();
  const color = useActivityColor(activity);
  const navigation = useRootStackNavigation();
  const [isOpen, setOpen] = useState(false);
  const { fitnessActivityId, routePolyline, elevationProfile = [], elevationGainMeters } = activity;
  const places = useMemo(() => decodePolyline(routePolyline).map(toLngLat), [routePolyline]);
  if (places.length < 2) return null;
  return (
    <PostSection title={t('Map')}>
      <PressableScale accessibilityLabel={t('Open the map')} scaleTo={0.985} onPress={() => setOpen(true)}>
        <SegmentRouteMap places={places} color={color} height={HEIGHT} />
        <View style={[styles.open, { backgroundColor: card }]}>
          <Icon name="expand-outline" size={18} />
        </View>
      </PressableScale>
      <Button
        variant="secondary"
        icon="play"
        title={t('Replay')}
        onPress={() => navigation.navigate('ActivityReplay', { fitnessActivityId })}
      />
      <HeightProfile profile={elevationProfile} elevationGainMeters={elevationGainMeters} />
      {isOpen && <WayExplorer activity={activity} onClose={() => setOpen(false)} />}
    </PostSection>
  );
}

const styles = StyleSheet.create({
  open: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
