import { StyleSheet, View } from 'react-native';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PushupSetupGuide } from '#/features/training/pushup-counter/PushupSetupGuide';
import type { PushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { FlappyBurnStage } from '../bird/FlappyBurnStage';
import { CountdownDigit, CountRing } from './CountRing';
import type { OpenRoom } from './useChallengeRoom';
import type { RoundClock } from './useRoundClock';

/** Most rounds have no bird. */
const Stage = createLazyPart<Parameters<typeof FlappyBurnStage>[0]>(
  async () => (await import('../bird/FlappyBurnStage')).FlappyBurnStage,
);

/** The bird's world, behind everything else. */
export const FlightStage = ({ room, tracking }: { room: OpenRoom; tracking: PushupTracking }) => (
  <Stage
    key={room.meta.startAtMs}
    meta={room.meta}
    rows={room.rows}
    store={room.store}
    selfId={room.self.id}
    isPlaying={room.isPlaying}
    now={room.now}
    headFeed={tracking.headFeed}
    onFlight={(flight) => room.controller.current?.reportFlight(flight)}
    onCrash={(crash) => room.controller.current?.reportCrash(crash)}
  />
);

interface RoundViewProps {
  room: OpenRoom;
  tracking: PushupTracking;
  clock: RoundClock;
  /** From 0 to 1. */
  timeLeft: number;
}

/** The countdown, and the person's own count from then on. A bird tells by itself how it goes. */
export function RoundView({ room, tracking, clock, timeLeft }: RoundViewProps) {
  const { t } = useLocalization();
  const { meta, self, isPlaying, leaderId } = room;
  const { status, phase, hint, count } = tracking;
  const isFlying = meta.game === 'FLAPPY_BURN';
  const isLeading = leaderId === self.id && count > 0;
  return (
    <View style={[styles.middle, isFlying && styles.low]}>
      {clock.digit !== null ? (
        <CountdownDigit digit={clock.digit} />
      ) : (
        isPlaying &&
        !isFlying && (
          <CountRing count={count} progress={timeLeft} color={isLeading ? self.color : '#FFFFFF'} />
        )
      )}
      {isPlaying && clock.digit === null && (hint !== null || !isFlying) && (
        <PushupSetupGuide status={status} phase={phase} hint={hint} />
      )}
      {!isPlaying && (
        <View style={styles.note}>
          <Text variant="label" color="#FFFFFF" align="center">
            {t('You are watching this round. Join the next one.')}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.xl,
  },
  low: { justifyContent: 'flex-end', paddingBottom: 120 },
  note: { padding: spacing.md, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
