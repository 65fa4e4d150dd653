import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { BuilderPoint } from '@corvanta/shared/src/activity/routes/drawnRoute';
import { useEffect, useMemo, useState } from 'react';
import { GRID_PAINT, useGroundGrid } from '#/components/map/groundGrid';
import { mapDot } from '#/components/map/mapDot';
import { toLines, toPoint } from '#/components/map/mapShapes';
import { useMapColors } from '#/components/map/useMapColors';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapHandle, MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';

interface BuilderMapProps {
  points: readonly BuilderPoint[];
  line: readonly LngLat[];
  /** Where the person is, once that is known. */
  here: LngLat | null;
  onPress: (place: LngLat) => void;
}

const NEAR = 14.5;
const WORLD = { center: [0, 25] as LngLat, zoom: 0.6 };

/** A map on which each tap adds a place to the route. */
export function BuilderMap({ points, line, here, onPress }: BuilderMapProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const colors = useMapColors();
  const [map, setMap] = useState<MapHandle | null>(null);
  const [centre, setCentre] = useState<LngLat | null>(null);
  const grid = useGroundGrid(centre ?? here);
  useEffect(() => {
    if (here) map?.show({ center: here, zoom: NEAR });
  }, [here, map]);
  const sources = useMemo<MapSource[]>(
    () => [
      {
        id: 'ground',
        data: grid,
        layers: [{ id: 'ground', type: 'line', paint: { 'line-color': colors.borders, ...GRID_PAINT } }],
      },
      {
        id: 'route',
        data: toLines([line]),
        layers: [
          {
            id: 'route',
            type: 'line',
            layout: { 'line-cap': 'round', 'line-join': 'round' },
            paint: { 'line-color': primary, 'line-width': 5 },
          },
        ],
      },
      {
        id: 'points',
        data: {
          type: 'FeatureCollection',
          features: points.slice(1).flatMap(({ c }) => toPoint(c).features),
        },
        layers: [mapDot('points', primary, 6)],
      },
      { id: 'start', data: toPoint(points[0]?.c), layers: [mapDot('start', '#22c55e', 7)] },
    ],
    [colors, grid, line, points, primary],
  );
  return (
    <MapView
      ref={setMap}
      label={t('Tap the map to draw your route')}
      colors={colors}
      initialFrame={here ? { center: here, zoom: NEAR } : WORLD}
      sources={sources}
      onPress={onPress}
      onMoved={({ center }) => setCentre(center)}
    />
  );
}
