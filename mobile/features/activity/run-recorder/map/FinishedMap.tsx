import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { boundsOf } from '#/components/map/boundsOf';
import { toLines, toPoint } from '#/components/map/mapShapes';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { mapDot } from '#/components/map/mapDot';
import { OverlapLegend } from './OverlapLegend';
import { toOverlapSource } from './overlapSource';
import { useMapColors } from '#/components/map/useMapColors';
import { useWayColor } from './useWayColor';

interface FinishedMapProps {
  way: readonly (readonly LngLat[])[];
  activityId: string;
}

const HEIGHT = 280;
const PADDING = { top: 72, right: 40, bottom: 40, left: 40 };

/** The whole way of a recording. Without one there is nothing to show. */
export function FinishedMap({ way, activityId }: FinishedMapProps) {
  const { t } = useLocalization();
  const { isDark } = useMobileTheme();
  const colors = useMapColors();
  const color = useWayColor(activityId);
  const places = useMemo(() => way.flat(), [way]);
  const [overlap, setOverlap] = useState<ReturnType<typeof toOverlapSource>>(null);
  // The way shows first: after hours it takes a moment to compare with itself.
  useEffect(() => scheduleIdleTask(() => setOverlap(toOverlapSource(way, isDark))).cancel, [isDark, way]);
  const sources = useMemo<MapSource[]>(
    () => [
      overlap?.source ?? {
        id: 'way',
        data: toLines(way),
        layers: [
          {
            id: 'way',
            type: 'line',
            layout: { 'line-cap': 'round', 'line-join': 'round' },
            paint: { 'line-color': color, 'line-width': 5 },
          },
        ],
      },
      { id: 'start', data: toPoint(places[0]), layers: [mapDot('start', '#22c55e', 7)] },
      { id: 'finish', data: toPoint(places.at(-1)), layers: [mapDot('finish', '#ef4444', 7)] },
    ],
    [color, overlap, places, way],
  );
  if (places.length === 0) return <View style={styles.none} />;
  return (
    <View style={styles.map}>
      <MapView
        label={t('The way that you took')}
        colors={colors}
        initialFrame={{ bounds: boundsOf(places), padding: PADDING }}
        sources={sources}
      />
      {overlap && (
        <View style={styles.legend}>
          <Text variant="caption" color="textSecondary" style={styles.hint}>
            {t('Every pass has a line of its own.')}
          </Text>
          <OverlapLegend mostPasses={overlap.mostPasses} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { height: HEIGHT },
  none: { height: 72 },
  legend: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    bottom: spacing.lg,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spacing.md,
    pointerEvents: 'none',
  },
  hint: { flex: 1 },
});
