import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toLines, toPoint } from '#/components/map/mapShapes';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapHandle, MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { TopChip } from '../parts/TopChip';
import { GRID_PAINT, useGroundGrid } from '#/components/map/groundGrid';
import { mapDot } from '#/components/map/mapDot';
import { useMapColors } from '#/components/map/useMapColors';
import { useWayColor } from './useWayColor';
import { createWayShapes } from './wayShapes';

interface RunTrackerMapProps {
  /** The person's own way so far. */
  way: readonly (readonly LngLat[])[];
  place: LngLat | null;
  /** The route to follow. */
  route?: readonly LngLat[] | undefined;
  activityId: string;
  /** Further shapes, above the way. */
  sources?: MapSource[];
}

const START = '#22c55e';
const NEAR = 16;
const WORLD = { center: [0, 25] as LngLat, zoom: 0.6 };
const NO_SOURCES: MapSource[] = [];

/** Follows the person, until they move the map themselves. */
export function RunTrackerMap({
  way,
  place,
  route,
  activityId,
  sources: more = NO_SOURCES,
}: RunTrackerMapProps) {
  const { t } = useLocalization();
  const colors = useMapColors();
  const color = useWayColor(activityId);
  const [map, setMap] = useState<MapHandle | null>(null);
  const [isFollowing, setFollowing] = useState(true);
  const [first] = useState(place);
  const [drawWay] = useState(createWayShapes);

  useEffect(() => {
    if (!map || !place || !isFollowing) return;
    map.show({ center: place, zoom: NEAR }, 800);
  }, [isFollowing, map, place]);

  const grid = useGroundGrid(place);
  const { settled, newest } = drawWay(way);
  const start = way.find((line) => line.length > 0)?.[0];
  const sources = useMemo<MapSource[]>(() => {
    const line = (width: number) => ({ 'line-color': color, 'line-width': width });
    const round = { 'line-cap': 'round', 'line-join': 'round' };
    return [
      {
        id: 'ground',
        data: grid,
        layers: [{ id: 'ground', type: 'line', paint: { 'line-color': colors.borders, ...GRID_PAINT } }],
      },
      {
        id: 'route',
        data: toLines(route ? [route] : []),
        layers: [{ id: 'route', type: 'line', layout: round, paint: { ...line(7), 'line-opacity': 0.3 } }],
      },
      { id: 'way', data: settled, layers: [{ id: 'way', type: 'line', layout: round, paint: line(5) }] },
      { id: 'newest', data: newest, layers: [{ id: 'newest', type: 'line', layout: round, paint: line(5) }] },
      { id: 'start', data: toPoint(start), layers: [mapDot('start', START, 6)] },
      ...more,
      { id: 'me', data: toPoint(place), layers: [halo('halo', color), mapDot('me', color, 8)] },
    ];
  }, [color, colors, grid, more, newest, place, route, settled, start]);

  return (
    <View style={styles.map}>
      <MapView
        ref={setMap}
        label={t('Map')}
        colors={colors}
        initialFrame={first ? { center: first, zoom: NEAR } : WORLD}
        sources={sources}
        onMoved={({ isByHand }) => isByHand && setFollowing(false)}
      />
      {place && !isFollowing && (
        <TopChip
          icon="locate"
          label={t('Show where I am')}
          onPress={() => setFollowing(true)}
          style={styles.recentre}
        />
      )}
    </View>
  );
}

const halo = (id: string, color: string) => ({
  id,
  type: 'circle' as const,
  paint: { 'circle-color': color, 'circle-radius': 22, 'circle-opacity': 0.18 },
});

const styles = StyleSheet.create({
  map: { flex: 1 },
  recentre: { position: 'absolute', right: spacing.lg, bottom: spacing['2xl'] + spacing.lg },
});
