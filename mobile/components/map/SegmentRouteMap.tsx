import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { encodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { toLatLng } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { RouteLine } from '../route-line/RouteLine';
import { useMobileTheme } from '../theme/useMobileTheme';
import { boundsOf } from './boundsOf';
import { mapDot } from './mapDot';
import { toLines, toPoint } from './mapShapes';
import { useMapColors } from './useMapColors';

interface SegmentRouteMapProps {
  places: readonly LngLat[];
  /** The whole way, when the places are only a stretch of it. */
  way?: readonly LngLat[] | undefined;
  color: string;
  height?: number | undefined;
}

const PADDING = { top: 32, right: 32, bottom: 32, left: 32 };
const ROUND = { 'line-cap': 'round', 'line-join': 'round' };

/** A way with its start and finish, on a map that stands still, so that the page scrolls under every finger. */
export function SegmentRouteMap({ places, way = places, color, height = 280 }: SegmentRouteMapProps) {
  const { t } = useLocalization();
  const { colors: theme, themeShape } = useMobileTheme();
  const colors = useMapColors();
  const { textTertiary } = theme;
  const outline = useMemo(() => encodePolyline(places.map(toLatLng)), [places]);
  const around = useMemo(() => toLines([way]), [way]);
  const sources = useMemo<MapSource[]>(
    () => [
      {
        id: 'way',
        data: around,
        layers: [
          {
            id: 'way',
            type: 'line',
            layout: ROUND,
            paint: { 'line-color': textTertiary, 'line-width': 3, 'line-opacity': 0.6 },
          },
        ],
      },
      {
        id: 'route',
        data: toLines([places]),
        layers: [
          { id: 'route', type: 'line', layout: ROUND, paint: { 'line-color': color, 'line-width': 5 } },
        ],
      },
      { id: 'finish', data: toPoint(places.at(-1)), layers: [mapDot('finish', '#ef4444', 7)] },
      { id: 'start', data: toPoint(places[0]), layers: [mapDot('start', '#22c55e', 7)] },
    ],
    [around, color, places, textTertiary],
  );
  if (places.length === 0) return null;
  return (
    <View style={[styles.map, { height, borderRadius: themeShape.radii.lg, borderColor: theme.borderLight }]}>
      <MapView
        isStill
        placeholder={
          <View style={styles.outline}>
            <RouteLine polyline={outline} height={height - 2 * PADDING.top} color={color} strokeWidth={4} />
          </View>
        }
        label={t('The route on a map')}
        colors={colors}
        initialFrame={{ bounds: boundsOf(way), padding: PADDING }}
        sources={sources}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { borderWidth: 1, overflow: 'hidden' },
  outline: { paddingVertical: PADDING.top },
});
