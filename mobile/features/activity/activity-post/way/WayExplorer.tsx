import { resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { splitDisplayValue } from '@corvanta/shared/src/activity/splitBars';
import {
  distanceUnitLabel,
  distanceValue,
  paceUnitLabel,
  speedUnitLabel,
} from '@corvanta/shared/src/activity/runFigures';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import { FOOT_M } from '@corvanta/shared/src/units/feet';
import { useLayoutEffect, useMemo, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { type StatItem, StatTile } from '#/components/rows/StatTile';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { onBrowserBack } from '#/platform/back-button/backButton';
import { useActivityColor } from '../useActivityColor';
import { readWay, type WayReading } from './readWay';
import { WayMap } from './WayMap';
import { WayScrubber } from './WayScrubber';

interface WayExplorerProps {
  activity: FitnessActivity;
  onClose: () => void;
}

/** An activity's way over the whole screen: one moves about on the map, and along the way through the activity. */
export function WayExplorer({ activity, onClose }: WayExplorerProps) {
  const read = useMemo(() => readWay(activity), [activity]);
  const latestClose = useLatest(onClose);
  useLayoutEffect(() => onBrowserBack(() => latestClose.current()), [latestClose]);
  if (!read) return null;
  return (
    <Modal statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onClose}>
      <GestureHandlerRootView style={styles.window}>
        <Content {...{ activity, read, onClose }} />
      </GestureHandlerRootView>
    </Modal>
  );
}

interface ContentProps extends WayExplorerProps {
  read: (share: number) => WayReading;
}

function Content({ activity, read, onClose }: ContentProps) {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  const { card, background } = useThemeColors();
  const color = useActivityColor(activity);
  const [share, setShare] = useState(0);
  const reading = useMemo(() => read(share), [read, share]);
  const items = useReadingItems(reading, activity);
  return (
    <>
      <WayMap activity={activity} read={read} picked={reading.place} />
      <IconHitboxButton
        accessibilityLabel={t('Close')}
        onPress={onClose}
        style={[styles.close, { top: top + spacing.md, backgroundColor: card }]}
      >
        <Icon name="close" />
      </IconHitboxButton>
      <View style={{ backgroundColor: background, paddingBottom: bottom + spacing.lg }}>
        <View style={styles.panel}>
          <View style={styles.figures}>
            {items.map((item) => (
              <StatTile key={item.key} item={item} />
            ))}
          </View>
          <WayScrubber
            profile={activity.elevationProfile ?? []}
            share={share}
            text={items.map(({ value, unit = '' }) => `${value} ${unit}`.trim()).join(', ')}
            color={color}
            onChange={setShare}
          />
        </View>
      </View>
    </>
  );
}

function useReadingItems(
  { distanceMeters, elapsedSeconds, paceSecPerKm, altitudeMeters }: WayReading,
  { activityId }: FitnessActivity,
): StatItem[] {
  const { t } = useLocalization();
  const { measurementSystem: units } = useAuth();
  const isImperial = units === 'imperial';
  const mode = resolveActivity(activityId).metric;
  return [
    {
      key: 'distance',
      label: t('Distance'),
      value: distanceValue(distanceMeters, units).toFixed(2),
      unit: t(distanceUnitLabel(units)),
    },
    ...(elapsedSeconds === null
      ? []
      : [{ key: 'time', label: t('Time'), value: clockText(Math.round(elapsedSeconds)) }]),
    ...(paceSecPerKm === null
      ? []
      : [
          {
            key: 'tempo',
            label: mode === 'speed' ? t('Speed') : t('Pace'),
            value: splitDisplayValue(paceSecPerKm, units, mode),
            unit: t(mode === 'speed' ? speedUnitLabel(units) : paceUnitLabel(units)),
          },
        ]),
    ...(altitudeMeters === null
      ? []
      : [
          {
            key: 'height',
            label: t('Height', 'of a place'),
            value: String(Math.round(isImperial ? altitudeMeters / FOOT_M : altitudeMeters)),
            unit: isImperial ? 'ft' : 'm',
          },
        ]),
  ];
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  close: { position: 'absolute', right: spacing.lg, width: 44, height: 44, borderRadius: 22 },
  panel: { ...pageColumn, paddingTop: spacing.md, gap: spacing.md },
  figures: { flexDirection: 'row', gap: spacing.md },
});
