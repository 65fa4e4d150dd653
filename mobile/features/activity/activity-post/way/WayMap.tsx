import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { splitMetersFor } from '@corvanta/shared/src/activity/runFigures';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { boundsOf } from '#/components/map/boundsOf';
import { GRID_PAINT, useGroundGrid } from '#/components/map/groundGrid';
import { mapDot } from '#/components/map/mapDot';
import { toLines, toPoint } from '#/components/map/mapShapes';
import { useMapColors } from '#/components/map/useMapColors';
import { RouteLine } from '#/components/route-line/RouteLine';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { MapMarker } from '#/platform/map/MapMarker';
import type { MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { useActivityColor } from '../useActivityColor';
import type { WayReading } from './readWay';

interface WayMapProps {
  activity: FitnessActivity;
  read: (share: number) => WayReading;
  /** Marked on the way. */
  picked: LatLng;
}

const PADDING = { top: 96, right: 40, bottom: 40, left: 40 };
const OUTLINE = 300;
const ROUND = { 'line-cap': 'round', 'line-join': 'round' };
/** More numbers than these would hide the way. */
const MOST_MARKS = 12;

/** An activity's way on a map to move about in, with its kilometres or miles. */
export function WayMap({ activity, read, picked }: WayMapProps) {
  const { t } = useLocalization();
  const colors = useMapColors();
  const color = useActivityColor(activity);
  const places = useMemo(
    () => decodePolyline(activity.routePolyline).map(toLngLat),
    [activity.routePolyline],
  );
  const [first] = useState(places[0] ?? null);
  const grid = useGroundGrid(first);
  const way = useMemo<MapSource[]>(
    () => [
      {
        id: 'ground',
        data: grid,
        layers: [{ id: 'ground', type: 'line', paint: { 'line-color': colors.borders, ...GRID_PAINT } }],
      },
      {
        id: 'way',
        data: toLines([places]),
        layers: [{ id: 'way', type: 'line', layout: ROUND, paint: { 'line-color': color, 'line-width': 5 } }],
      },
      { id: 'finish', data: toPoint(places.at(-1)), layers: [mapDot('finish', '#ef4444', 7)] },
      { id: 'start', data: toPoint(places[0]), layers: [mapDot('start', '#22c55e', 7)] },
    ],
    [color, colors, grid, places],
  );
  const sources = useMemo<MapSource[]>(
    () => [...way, { id: 'picked', data: toPoint(toLngLat(picked)), layers: [mapDot('picked', color, 9)] }],
    [color, picked, way],
  );
  return (
    <MapView
      label={t('The way on a map')}
      colors={colors}
      initialFrame={{ bounds: boundsOf(places), padding: PADDING }}
      sources={sources}
      placeholder={
        <View style={styles.outline}>
          <RouteLine polyline={activity.routePolyline} height={OUTLINE} color={color} strokeWidth={4} />
        </View>
      }
    >
      <DistanceMarks read={read} />
    </MapView>
  );
}

function DistanceMarks({ read }: Pick<WayMapProps, 'read'>) {
  const { measurementSystem } = useAuth();
  const { card, border } = useThemeColors();
  const total = read(1).distanceMeters / splitMetersFor(measurementSystem);
  const step = Math.max(1, Math.ceil(total / MOST_MARKS));
  return Array.from({ length: Math.ceil(total / step) - 1 }, (_none, index) => {
    const distance = (index + 1) * step;
    return (
      <MapMarker key={distance} place={toLngLat(read(distance / total).place)}>
        <View style={[styles.mark, { backgroundColor: card, borderColor: border }]}>
          <Text variant="tabLabel">{distance}</Text>
        </View>
      </MapMarker>
    );
  });
}

const styles = StyleSheet.create({
  outline: { flex: 1, justifyContent: 'center' },
  mark: {
    minWidth: 22,
    height: 22,
    paddingHorizontal: 4,
    borderRadius: 11,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
