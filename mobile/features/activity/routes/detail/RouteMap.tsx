import { decodePolyline } from '@corvanta/shared/src/geo/polyline';
import { toLngLat } from '@corvanta/shared/src/routes/routeGeometry';
import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { boundsOf } from '#/components/map/boundsOf';
import { mapDot } from '#/components/map/mapDot';
import { toLines, toPoint } from '#/components/map/mapShapes';
import { useMapColors } from '#/components/map/useMapColors';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { useRouteColor } from '../useRouteColor';

const HEIGHT = 280;
const PADDING = { top: 32, right: 32, bottom: 32, left: 32 };

/** The whole route on a map that stands still, so that the page scrolls under every finger. */
export function RouteMap({ route: { polyline, activityType } }: { route: SavedRoute }) {
  const { t } = useLocalization();
  const { colors: theme, themeShape } = useMobileTheme();
  const colors = useMapColors();
  const color = useRouteColor(activityType);
  const places = useMemo(() => decodePolyline(polyline).map(toLngLat), [polyline]);
  const sources = useMemo<MapSource[]>(
    () => [
      {
        id: 'route',
        data: toLines([places]),
        layers: [
          {
            id: 'route',
            type: 'line',
            layout: { 'line-cap': 'round', 'line-join': 'round' },
            paint: { 'line-color': color, 'line-width': 5 },
          },
        ],
      },
      { id: 'finish', data: toPoint(places.at(-1)), layers: [mapDot('finish', '#ef4444', 7)] },
      { id: 'start', data: toPoint(places[0]), layers: [mapDot('start', '#22c55e', 7)] },
    ],
    [color, places],
  );
  if (places.length === 0) return null;
  return (
    <View style={[styles.map, { borderRadius: themeShape.radii.lg, borderColor: theme.borderLight }]}>
      <MapView
        isStill
        label={t('The route on a map')}
        colors={colors}
        initialFrame={{ bounds: boundsOf(places), padding: PADDING }}
        sources={sources}
      />
    </View>
  );
}

const styles = StyleSheet.create({ map: { height: HEIGHT, borderWidth: 1, overflow: 'hidden' } });
