import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { PrivacyZone } from '@corvanta/shared/src/activity/routes/PrivacyZone';
import { toLngLat } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { zoneCirclePoints } from '@corvanta/shared/src/activity/routes/zoneShapes';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { boundsOf } from '#/components/map/boundsOf';
import { mapDot } from '#/components/map/mapDot';
import { toPoint } from '#/components/map/mapShapes';
import { useMapColors } from '#/components/map/useMapColors';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import type { MapHandle, MapSource } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';

export type ZoneCircle = Pick<PrivacyZone, 'latitude' | 'longitude' | 'radiusMeters'>;

interface ZoneMapProps {
  zones: readonly ZoneCircle[];
  label: string;
  /** Without it the map is a picture. */
  onPress?: (place: LngLat) => void;
}

const PADDING = { top: 24, right: 24, bottom: 24, left: 24 };
const WORLD = { center: [0, 25] as LngLat, zoom: 0.6 };

/** Zones as circles, all of them in view. */
export function ZoneMap({ zones, label, onPress }: ZoneMapProps) {
  const { colors: theme, themeShape } = useMobileTheme();
  const colors = useMapColors();
  const [map, setMap] = useState<MapHandle | null>(null);
  const rings = useMemo(
    () =>
      zones.map(({ latitude, longitude, radiusMeters }) =>
        zoneCirclePoints({ lat: latitude, lng: longitude }, radiusMeters).map(toLngLat),
      ),
    [zones],
  );
  const frame = useMemo(
    () => (rings.length > 0 ? { bounds: boundsOf(rings.flat()), padding: PADDING } : WORLD),
    [rings],
  );
  useEffect(() => map?.show(frame, 200), [frame, map]);
  const sources = useMemo<MapSource[]>(
    () => [
      {
        id: 'zones',
        data: {
          type: 'FeatureCollection',
          features: rings.map((ring) => ({
            type: 'Feature',
            properties: {},
            geometry: { type: 'Polygon', coordinates: [ring] },
          })),
        },
        layers: [
          { id: 'inside', type: 'fill', paint: { 'fill-color': theme.primary, 'fill-opacity': 0.18 } },
          { id: 'edge', type: 'line', paint: { 'line-color': theme.primary, 'line-width': 2 } },
        ],
      },
      {
        id: 'centres',
        data: {
          type: 'FeatureCollection',
          features: zones.flatMap(({ latitude, longitude }) => toPoint([longitude, latitude]).features),
        },
        layers: [mapDot('centres', theme.primary, 5)],
      },
    ],
    [rings, theme, zones],
  );
  return (
    <View style={[styles.map, { borderRadius: themeShape.radii.lg, borderColor: theme.borderLight }]}>
      <MapView
        ref={setMap}
        isStill={!onPress}
        label={label}
        colors={colors}
        initialFrame={frame}
        sources={sources}
        {...(onPress && { onPress })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ map: { height: 220, borderWidth: 1, overflow: 'hidden' } });
