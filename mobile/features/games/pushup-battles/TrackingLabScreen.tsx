import {
  type PushupSensorFrame,
  TRACKING_TECHNIQUES,
  type TrackingTechniqueId,
} from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { createHeadPlayback, type HeadFeed, playHead } from '@corvanta/shared/src/games/pushups/headFeed';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsAdmin } from '#/lib/session/useIsAdmin';
import { keepAwake } from '#/platform/keep-awake/keepAwake';
import { isPushupSensorAvailable, pushupLabTechniques } from '#/platform/push-up-sensor/pushupSensor';
import { PushupSensorNativeView } from '#/platform/push-up-sensor/PushupSensorNativeView';
import { type Capture, createTrack, summarize, takeLabFrame, type TechniqueTrack } from './lab/labMetrics';
import { LabShell } from './lab/LabShell';
import { TechniqueRow } from './lab/TechniqueRow';

const DRAWN_EVERY_MS = 150;

/** Runs every way of measuring a push-up on the same pictures, and tells how well each one does. */
export function TrackingLabScreen() {
  const { t } = useLocalization();
  const insets = useSafeAreaInsets();
  const close = useGoBack();
  const isAdmin = useIsAdmin();
  const canMeasure = isAdmin && isPushupSensorAvailable();
  useDarkThemeLock();
  useEffect(() => (canMeasure ? keepAwake('tracking-lab') : undefined), [canMeasure]);
  return (
    <LabShell insets={insets} onClose={close}>
      {canMeasure ? (
        <Lab />
      ) : (
        <EmptyState
          icon="flask-outline"
          title={isAdmin ? t('No camera here can count push-ups.') : t('This page is for the team')}
        />
      )}
    </LabShell>
  );
}

function Lab() {
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const [lab] = useState(createLab);
  const [drawn, setDrawn] = useState({ at: 0, tracks: lab.snapshot() });
  const [selected, setSelected] = useState<TrackingTechniqueId>('box');
  const [capture, setCapture] = useState<Capture>(null);
  const feed = useSharedValue<HeadFeed>([0]);

  const take = (frame: PushupSensorFrame) => {
    lab.take(frame, capture);
    feed.set(lab.headFeedOf(selected));
    if (frame.ts - drawn.at >= DRAWN_EVERY_MS || frame.ts < drawn.at) {
      setDrawn({ at: frame.ts, tracks: lab.snapshot() });
    }
  };
  const toggle = (next: Capture) => setCapture(capture === next ? null : next);
  const scores = drawn.tracks.flatMap(({ result }) => result.score ?? []).sort((a, b) => b - a);
  return (
    <>
      <View style={styles.camera}>
        <PushupSensorNativeView mode="lab" onFrame={take} onFailed={() => {}} />
        <HeadGauge feed={feed} />
      </View>
      <View style={styles.controls}>
        <Button
          flex={1}
          size="sm"
          variant={capture === 'still' ? 'primary' : 'secondary'}
          title={capture === 'still' ? t('Stop') : t('Hold still')}
          onPress={() => toggle('still')}
        />
        <Button
          flex={1}
          size="sm"
          variant={capture === 'reps' ? 'primary' : 'secondary'}
          title={capture === 'reps' ? t('Stop') : t('Do push-ups')}
          onPress={() => toggle('reps')}
        />
      </View>
      <ScrollView contentContainerStyle={[styles.rows, { paddingBottom: bottom + spacing.lg }]}>
        {drawn.tracks.map(({ id, track, result }) => {
          const technique = TRACKING_TECHNIQUES.find((one) => one.id === id);
          const hasCaptured = result.jitter !== null || result.range !== null;
          return (
            technique && (
              <TechniqueRow
                key={id}
                technique={technique}
                track={track}
                result={hasCaptured ? result : undefined}
                rank={result.score === null ? null : scores.indexOf(result.score) + 1}
                selected={id === selected}
                inUse={id === 'box'}
                onPress={() => setSelected(id)}
              />
            )
          );
        })}
      </ScrollView>
    </>
  );
}

function createLab() {
  const tracks: TechniqueTrack[] = pushupLabTechniques().map(createTrack);
  return {
    take(frame: PushupSensorFrame, capture: Capture) {
      if (Number.isFinite(frame.ts)) for (const track of tracks) takeLabFrame(track, frame, capture);
    },
    headFeedOf: (id: TrackingTechniqueId) => tracks.find((track) => track.id === id)?.headFeed ?? [0],
    snapshot: () =>
      tracks.map((track) => ({
        id: track.id,
        track: { frames: track.frames, live: track.live, travel: track.travel },
        result: summarize(track),
      })),
  };
}

/** Where the head is, as the bird of the game would follow it. */
function HeadGauge({ feed }: { feed: { get: () => HeadFeed } }) {
  const playback = useSharedValue(createHeadPlayback());
  const position = useSharedValue(1);
  useFrameCallback(({ timestamp }) => {
    const [next] = playHead(feed.get(), timestamp, playback.get());
    position.set(next);
  });
  const placed = useAnimatedStyle(() => ({ bottom: `${position.get() * 88}%` }));
  return (
    <View style={styles.gauge}>
      <Animated.View style={[styles.head, placed]} />
    </View>
  );
}

const styles = StyleSheet.create({
  camera: { ...pageColumn, height: 180, marginVertical: spacing.md, flexDirection: 'row', gap: spacing.md },
  gauge: { width: 28, borderRadius: 14, backgroundColor: 'rgba(255, 255, 255, 0.14)' },
  head: {
    position: 'absolute',
    left: 4,
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: '#F5B400',
  },
  controls: { ...pageColumn, flexDirection: 'row', gap: spacing.md },
  rows: { ...pageColumn, gap: spacing.sm, paddingTop: spacing.md },
});
