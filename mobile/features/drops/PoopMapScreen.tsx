import {
  bubblePlace,
  clusterPoints,
  type DropCluster,
  frameCamera,
  MAX_SPLIT_ZOOM,
} from '@corvanta/shared/src/drops/dropMap';
import type { PoopLog } from '@corvanta/shared/src/drops/PoopLog';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { historyTimestamp } from '@corvanta/shared/src/training/workout/historyWeeks';
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { mapDot } from '#/components/map/mapDot';
import { toPoint } from '#/components/map/mapShapes';
import { useMapColors } from '#/components/map/useMapColors';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useHere } from '#/hooks/useHere';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MapMarker } from '#/platform/map/MapMarker';
import type { MapFrame, MapHandle, MapSource, MapView as MapViewState } from '#/platform/map/mapModel';
import { MapView } from '#/platform/map/MapView';
import { isServedMap } from '#/platform/map/servedStyle';
import { useDrops } from './poopData';
import { openDropDetail } from './poopPane';
import { ClusterBubble, OTHERS_PIN_COLOR, PoopPin } from './map/pins';

type PlacedDrop = PoopLog & { latitude: number; longitude: number };

const isPlaced = (drop: PoopLog): drop is PlacedDrop =>
  typeof drop.latitude === 'number' && typeof drop.longitude === 'number';

const PADDING = { top: 140, right: 48, bottom: 220, left: 48 };
const MOVE_MS = 400;
/** Without streets only the outlines of countries tell where one is. */
const OUTLINE_ZOOM = 4.5;

function toFrame(points: readonly PlacedDrop[], userCenter: LngLat | null = null): MapFrame {
  const frame = frameCamera({ points, userCenter });
  if ('bounds' in frame) {
    const { ne, sw } = frame.bounds;
    return { bounds: [sw[0], sw[1], ne[0], ne[1]], padding: PADDING };
  }
  const [longitude, latitude] = frame.centerCoordinate;
  const isBlank = points.length === 0 && !isServedMap;
  return {
    center: [longitude, latitude],
    zoom: isBlank ? Math.min(OUTLINE_ZOOM, frame.zoomLevel) : frame.zoomLevel,
  };
}

/** How near a frame is before the map has told. */
const zoomOf = (frame: MapFrame, width: number) =>
  'zoom' in frame ? frame.zoom : Math.log2((360 * width) / (512 * (frame.bounds[2] - frame.bounds[0])));

/** Where the drops are that the person may see. */
export function PoopMapScreen({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const { data: drops, error, mutate } = useDrops('all');
  const placed = useMemo(() => drops?.filter(isPlaced), [drops]);
  // The map begins where the drops are, so it waits for them.
  if (placed) return <DropMap placed={placed} accent={accent} />;
  return error ? (
    <View style={styles.failed}>
      <ErrorState title={t('The drops could not be read')} onRetry={() => void mutate()} />
    </View>
  ) : null;
}

function DropMap({ placed, accent }: { placed: readonly PlacedDrop[]; accent: string }) {
  const { t } = useLocalization();
  const colors = useMapColors();
  const isStill = useReducedMotion();
  const bottom = useTabBarPadding();
  const [map, setMap] = useState<MapHandle | null>(null);
  const [frame] = useState(() => toFrame(placed));
  const [view, setView] = useState<MapViewState>();
  const here = useHere(placed.length === 0);
  useEffect(() => {
    if (here) map?.show(toFrame([], here));
  }, [here, map]);
  const sources = useMemo<MapSource[]>(
    () => (here ? [{ id: 'here', data: toPoint(here), layers: [mapDot('here', accent, 6)] }] : []),
    [accent, here],
  );
  const { width } = useWindowDimensions();
  const drawnZoom = view?.zoom ?? zoomOf(frame, width);
  const clusters = useMemo(() => {
    if (!view) return clusterPoints(placed, drawnZoom);
    const [west, south, east, north] = view.bounds;
    return clusterPoints(placed, drawnZoom, { sw: [west, south], ne: [east, north] });
  }, [drawnZoom, placed, view]);

  const open = ({ points, latitude, longitude }: DropCluster<PlacedDrop>) => {
    const [first] = points;
    const zoom = view?.zoom ?? 10;
    if (first && (points.length === 1 || zoom >= MAX_SPLIT_ZOOM)) openDropDetail(first);
    else {
      const closer = {
        center: [longitude, latitude] as [number, number],
        zoom: Math.min(MAX_SPLIT_ZOOM, zoom + 2),
      };
      map?.show(closer, isStill ? undefined : MOVE_MS);
    }
  };

  return (
    <View style={styles.fill}>
      <MapView
        ref={setMap}
        label={t('Map of drops')}
        colors={colors}
        initialFrame={frame}
        sources={sources}
        onMoved={setView}
      >
        {clusters.map((cluster) => {
          const [drop] = cluster.points;
          const isOwn = cluster.points.some(({ isOwner }) => isOwner);
          const color = isOwn ? accent : OTHERS_PIN_COLOR;
          // A pin points at its place. A bubble only says how many there are around it.
          const { longitude, latitude } = cluster.count === 1 ? cluster : bubblePlace(cluster, drawnZoom);
          return (
            <MapMarker
              key={`${cluster.key} ${cluster.count}`}
              place={[longitude, latitude]}
              anchor={cluster.count === 1 ? 'bottom' : 'center'}
            >
              <PressableOpacity
                accessibilityLabel={
                  cluster.count === 1 ? t('A drop') : t('{count} drops', { count: cluster.count })
                }
                onPress={() => open(cluster)}
              >
                {cluster.count === 1 && drop ? (
                  <PoopPin rating={drop.rating} color={color} />
                ) : (
                  <ClusterBubble count={cluster.count} color={color} />
                )}
              </PressableOpacity>
            </MapMarker>
          );
        })}
      </MapView>
      <View style={[styles.dock, { bottom: bottom + spacing.sm }]}>
        <PressableOpacity
          accessibilityLabel={t('Show all drops')}
          onPress={() => map?.show(toFrame(placed, here), isStill ? undefined : MOVE_MS)}
          style={[styles.control, { backgroundColor: colors.land }]}
        >
          <Icon name="locate-outline" size={20} />
        </PressableOpacity>
        <MapDock placed={placed} accent={accent} />
      </View>
    </View>
  );
}

function MapDock({ placed, accent }: { placed: readonly PlacedDrop[]; accent: string }) {
  const { t, language } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const own = placed.filter(({ isOwner }) => isOwner).length;
  const [latest] = placed;
  return (
    <View
      style={[
        styles.card,
        {
          backgroundColor: colors.card,
          borderColor: colors.borderLight,
          borderRadius: themeShape.radii['2xl'],
        },
      ]}
    >
      <View style={styles.stats}>
        <MapStat value={own} label={t('Yours')} mark={accent} />
        <MapStat value={placed.length - own} label={t('Of others')} mark={OTHERS_PIN_COLOR} />
      </View>
      <Text variant="bodySmall" color="textSecondary" align="center" numberOfLines={latest ? 1 : 2}>
        {latest
          ? t('The latest: {when}', { when: historyTimestamp(latest.loggedAt, t, toDeviceLocale(language)) })
          : t('Switch the place on when you log a drop, and it shows here.')}
      </Text>
    </View>
  );
}

const MapStat = ({ value, label, mark }: { value: number; label: string; mark: string }) => (
  <View style={styles.stat}>
    <Text variant="number">{value}</Text>
    <View style={styles.label}>
      <View style={[styles.mark, { borderColor: mark }]} />
      <Text variant="bodySmall" color="textTertiary">
        {label}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center' },
  dock: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    gap: spacing.md,
    pointerEvents: 'box-none',
  },
  control: {
    alignSelf: 'flex-end',
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: { borderWidth: 1, padding: spacing.lg, gap: spacing.md },
  stats: { flexDirection: 'row' },
  stat: { flex: 1, alignItems: 'center', gap: 2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  mark: { width: 10, height: 10, borderRadius: 5, borderWidth: 2, backgroundColor: '#FFFFFF' },
});
