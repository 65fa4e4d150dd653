import { PUBLIC_CHALLENGE_ROOM_ID } from '@corvanta/shared/src/games/pushups/challengeGames';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PushupCamera } from '#/features/training/pushup-counter/PushupCamera';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { useLeaveScreen } from '#/shell/navigation/useLeaveScreen';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useFlappySounds } from '../bird/useFlappySounds';
import { markChallengeInviteHandled } from '../invites/challengeInviteAlert';
import { rememberJoinedChallenge } from '../invites/challengeRooms';
import { ContestantStrip } from './ContestantStrip';
import { Lobby } from './Lobby';
import { RoomTopBar } from './RoomTopBar';
import { RoundEnd } from './RoundEnd';
import { FlightStage, RoundView } from './RoundView';
import { type OpenRoom, useChallengeRoom } from './useChallengeRoom';
import { useRoomTracking } from './useRoomTracking';
import { useRoundClock } from './useRoundClock';
import { useRoundSounds } from './useRoundSounds';

/** Push-ups against others, against drawn opponents or alone: from the phone on the floor to the result. */
export function PushupChallengeRoom({ params }: { params: RootStackParams['PushupChallenge'] }) {
  const leave = useLeaveScreen();
  const room = useChallengeRoom(params);
  const { meta, rows, connection, self, own, kind, leaderId } = room;
  const { state, game } = meta;
  const isFlappy = game === 'FLAPPY_BURN';
  const isOn = state === 'countdown' || state === 'live';
  const [hasSounds, setHasSounds] = useState(true);
  const isHeard = !isFlappy || hasSounds; // only this game has a switch
  const tracking = useRoomTracking(room, isHeard);
  const clock = useRoundClock(meta, room.now);
  const timeLeft = clock.secondsLeft === null ? 0 : clock.secondsLeft / meta.durationSec;
  const fallen = rows.filter(({ id, phase }) => id !== self.id && phase === 'done').length;
  useRoundSounds(state, clock, { isFlappy, isHeard });
  useFlappySounds(
    isFlappy && hasSounds,
    isFlappy ? { state, score: own?.score ?? 0, isDown: own?.phase === 'done', fallen } : null,
  );
  useDarkThemeLock();
  useTakenInvitation(room);

  return (
    <View style={styles.screen}>
      <PushupCamera tracking={tracking} />
      {isFlappy && isOn && <FlightStage room={room} tracking={tracking} />}
      <RoomTopBar
        game={game}
        connection={kind === 'live' ? connection : null}
        sounds={isFlappy ? { isOn: hasSounds, toggle: () => setHasSounds(!hasSounds) } : null}
        onLeave={leave}
        right={<TopBarEnd room={room} secondsLeft={clock.secondsLeft} />}
      />
      {kind !== 'solo' && state !== 'finished' && (
        <ContestantStrip
          rows={rows}
          state={state}
          game={game}
          selfId={self.id}
          leaderId={leaderId}
          hostId={room.roomId === PUBLIC_CHALLENGE_ROOM_ID ? null : meta.starterId}
        />
      )}
      {kind !== 'solo' && state === 'live' && !isFlappy && (
        <View aria-hidden style={styles.track}>
          <View style={[styles.left, { width: `${timeLeft * 100}%` }]} />
        </View>
      )}
      {state === 'lobby' && <Lobby room={room} tracking={tracking} />}
      {isOn && <RoundView room={room} tracking={tracking} clock={clock} timeLeft={timeLeft} />}
      {state === 'finished' && <RoundEnd room={room} onLeave={leave} />}
    </View>
  );
}

/** Whoever is here needs no invitation to it any more. */
function useTakenInvitation({ kind, roomId }: OpenRoom) {
  const { isAuthenticated } = useAuth();
  useEffect(() => {
    if (kind !== 'live') return;
    markChallengeInviteHandled(roomId);
    if (isAuthenticated) rememberJoinedChallenge(roomId);
  }, [isAuthenticated, kind, roomId]);
}

/** What is left of the round: seconds, or birds. Before it, the way to the leaderboards. */
function TopBarEnd({ room, secondsLeft }: { room: OpenRoom; secondsLeft: number | null }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { isAuthenticated } = useAuth();
  const { meta, rows, kind } = room;
  const isFlappy = meta.game === 'FLAPPY_BURN';
  if (!isFlappy && secondsLeft !== null) {
    return (
      <Text variant="number" color="#FFFFFF">
        {secondsLeft}
      </Text>
    );
  }
  if (kind === 'solo') return null;
  if (isFlappy && meta.state === 'live') {
    const flying = rows.filter(({ phase, connected }) => phase !== 'done' && connected);
    return (
      <Text variant="label" color="#FFFFFF">
        {t('{n} left', { n: flying.length })}
      </Text>
    );
  }
  return (
    meta.state === 'lobby' &&
    isAuthenticated && (
      <ScreenHeaderButton
        icon="trophy-outline"
        color="#FFFFFF"
        accessibilityLabel={t('Leaderboards')}
        onPress={() => navigation.navigate('PushupLeaderboard')}
      />
    )
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#0B0B0D' },
  track: {
    height: 4,
    marginTop: spacing.sm,
    marginHorizontal: spacing.lg,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
  },
  left: { height: 4, backgroundColor: '#FFFFFF' },
});
