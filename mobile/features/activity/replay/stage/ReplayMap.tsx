import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { memo, useEffect, useMemo, useState } from 'react';
import { toLines } from '#/components/map/mapShapes';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { MapHandle, MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { isServedMap } from '#/platform/map/servedStyle';
import { type Camera, type Overview, toPlace } from '../timeline/camera';
import { groundLines } from '../timeline/ground';
import { STAGE } from './stageColors';

interface ReplayMapProps {
  camera: Camera;
  overview: Overview;
  onShown: () => void;
}

const COLORS = { land: STAGE.ground, water: STAGE.ground, borders: STAGE.lines };

/** The ground on which the way is drawn. */
export const ReplayMap = memo(function ReplayMap({ camera, overview, onShown }: ReplayMapProps) {
  const { t } = useLocalization();
  const [map, setMap] = useState<MapHandle | null>(null);
  const [initialFrame] = useState(() => toMapFrame(camera));
  useEffect(() => map?.show(toMapFrame(camera)), [camera, map]);
  useEffect(() => {
    if (map) onShown();
  }, [map, onShown]);
  const sources = useMemo<MapSource[]>(
    () => [
      {
        id: 'ground',
        data: toLines(isServedMap ? [] : groundLines(overview)),
        layers: [{ id: 'ground', type: 'line', paint: { 'line-color': STAGE.lines, 'line-width': 1 } }],
      },
    ],
    [overview],
  );
  return (
    <MapView
      ref={setMap}
      isStill
      label={t('The way on a map')}
      colors={COLORS}
      {...{ initialFrame, sources }}
    />
  );
});

const toMapFrame = ({ zoom, ...middle }: Camera): { center: LngLat; zoom: number } => ({
  center: toPlace(middle),
  zoom,
});
