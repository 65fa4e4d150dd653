import { PUBLIC_CHALLENGE_ROOM_ID } from '@corvanta/shared/src/pushups/challengeGames';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { PushupCamera } from '#/features/training/pushup-counter/PushupCamera';
import { PushupSetupGuide } from '#/features/training/pushup-counter/PushupSetupGuide';
import { usePushupTracking } from '#/features/training/pushup-counter/usePushupTracking';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { useLeaveScreen } from '#/shell/navigation/useLeaveScreen';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { shareNativeContent } from '#/utils/shareNativeContent';
import { rememberJoinedChallenge } from '../invites/challengeRooms';
import { markChallengeInviteHandled } from '../invites/challengeInviteAlert';
import type { FlappyBurnStage } from '../bird/FlappyBurnStage';
import { useFlappySounds } from '../bird/useFlappySounds';
import { BattleResults } from '../results/BattleResults';
import { SoloResult } from '../results/SoloResult';
import { setupProgress } from '../setup/setupProgress';
import { playBattleSound } from '../sounds/battleSounds';
import { ContestantStrip } from './ContestantStrip';
import { CountdownDigit, CountRing } from './CountRing';
import { LobbyPanel } from './LobbyPanel';
import { mayStart, waitingHint } from './lobbyRules';
import { RoomTopBar } from './RoomTopBar';
import { findLeader } from './standings';
import { useChallengeRoom } from './useChallengeRoom';
import { useRoundClock } from './useRoundClock';
import { useRoundSounds } from './useRoundSounds';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Push-ups against others, against drawn opponents or alone: from the phone on the floor to the result. */
export function PushupChallengeRoom({ params }: { params: RootStackParams['PushupChallenge'] }) {
  const { roomId, demo: isDemo = false, solo: isSolo = false } = params;
  const isLive = !isDemo && !isSolo;
  const { t } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const isSignedIn = useAuth().isAuthenticated;
  const leave = useLeaveScreen();
  const room = useChallengeRoom(params);
  const { meta, rows, connection, self, controller, saving } = room;
  const { state, game } = meta;
  const isFlappy = game === 'FLAPPY_BURN';
  const own = rows.find(({ id }) => id === self.id);
  const isPlaying = state !== 'lobby' && meta.playerIds.includes(self.id);
  const [isReady, setIsReady] = useState(false);
  const [hasSounds, setHasSounds] = useState(true);

  const tracking = usePushupTracking({
    followsHead: isFlappy,
    onRep: (count) => {
      controller.current?.reportCount(count);
      if (!isFlappy || hasSounds) void playBattleSound('rep');
    },
    onPractice: () => void playBattleSound('rep'),
  });
  const { status, phase, hint, practiceReps, startCounting, stopCounting, setPlaying } = tracking;
  const clock = useRoundClock(meta, room.now);
  useRoundSounds(state, clock, { isFlappy });
  useDarkThemeLock();

  useEffect(() => {
    if (!isLive) return;
    markChallengeInviteHandled(roomId);
    if (isSignedIn) rememberJoinedChallenge(roomId);
  }, [isLive, isSignedIn, roomId]);

  const isAble = status !== 'off' && status !== 'error';
  useEffect(() => controller.current?.setAble(isAble), [controller, isAble]);
  const isCounting = state === 'live' && isPlaying;
  const fallen = rows.filter(({ id, phase: at }) => id !== self.id && at === 'done').length;
  useFlappySounds(
    isFlappy && hasSounds,
    isFlappy ? { state, score: own?.score ?? 0, isDown: own?.phase === 'done', fallen } : null,
  );

  const round = useLatest({ base: own?.count ?? 0, setPlaying, startCounting, stopCounting });
  useEffect(() => {
    const { base, ...tracker } = round.current;
    tracker.setPlaying(isCounting);
    if (isCounting) tracker.startCounting(base);
    else tracker.stopCounting();
  }, [isCounting, round]);
  if (state === 'countdown' && isReady) setIsReady(false);

  const getReady = (next: boolean) => {
    setIsReady(next);
    controller.current?.setReady(next);
  };
  const progress = setupProgress({ status, phase, setupIssue: hint, practiceReps, game });
  const isStarter = meta.starterId === self.id;
  const isInvited = isLive && params.role !== 'creator' && roomId !== PUBLIC_CHALLENGE_ROOM_ID;
  const lobby = { rows, selfId: self.id, starterId: meta.starterId, isReady, isInvited };
  const waiting = state === 'lobby' && !isSolo && connection === 'connected' ? waitingHint(lobby) : null;
  const leaderId = findLeader(rows, game);
  const isFlying = isFlappy && (state === 'countdown' || state === 'live');
  const timeLeft = clock.secondsLeft === null ? 0 : clock.secondsLeft / meta.durationSec;

  return (
    <View style={styles.screen}>
      <PushupCamera tracking={tracking} />
      {isFlying && (
        <Stage
          key={meta.startAtMs}
          meta={meta}
          rows={rows}
          store={room.store}
          selfId={self.id}
          isPlaying={isPlaying}
          now={room.now}
          headFeed={tracking.headFeed}
          onFlight={(flight) => controller.current?.reportFlight(flight)}
          onCrash={(crash) => controller.current?.reportCrash(crash)}
        />
      )}
      <RoomTopBar
        game={game}
        connection={isLive ? connection : null}
        sounds={isFlappy ? { isOn: hasSounds, toggle: () => setHasSounds(!hasSounds) } : null}
        onLeave={leave}
        right={
          !isFlappy && clock.secondsLeft !== null ? (
            <Text variant="number" color="#FFFFFF">
              {clock.secondsLeft}
            </Text>
          ) : isFlappy && state === 'live' && !isSolo ? (
            <Text variant="label" color="#FFFFFF">
              {t('{n} left', { n: rows.filter((row) => row.phase !== 'done' && row.connected).length })}
            </Text>
          ) : state === 'lobby' && !isSolo && isSignedIn ? (
            <ScreenHeaderButton
              icon="trophy-outline"
              color="#FFFFFF"
              accessibilityLabel={t('Leaderboards')}
              onPress={() => navigation.navigate('PushupLeaderboard')}
            />
          ) : null
        }
      />
      {!isSolo && state !== 'finished' && (
        <ContestantStrip rows={rows} state={state} game={game} selfId={self.id} leaderId={leaderId} />
      )}
      {!isSolo && !isFlappy && state === 'live' && (
        <View aria-hidden style={styles.track}>
          <View style={[styles.left, { width: `${timeLeft * 100}%` }]} />
        </View>
      )}
      {state === 'lobby' && status !== 'off' && (
        <LobbyPanel
          game={game}
          isSolo={isSolo}
          tracking={tracking}
          progress={progress}
          hint={waiting && t(waiting)}
          start={
            isStarter
              ? {
                  title: isSolo ? t('Start') : t('Start the battle'),
                  isAllowed: connection === 'connected' && mayStart(lobby),
                  onPress: () => controller.current?.start(),
                }
              : null
          }
          isReady={isReady}
          canGetReady={status === 'running' && connection === 'connected'}
          onReady={getReady}
        >
          {isLive && (
            <Button
              variant="secondary"
              icon="share-outline"
              title={t('Invite with a link')}
              onPress={() =>
                void shareNativeContent(
                  t('Push-ups against me? The camera counts.'),
                  `${SITE_ORIGIN}/push-ups/room/${encodeURIComponent(roomId)}`,
                ).catch(reportUnexpected)
              }
            />
          )}
        </LobbyPanel>
      )}
      {state === 'lobby' && status === 'off' && (
        <Middle>
          <Text variant="bodyLarge" color="#FFFFFF" align="center">
            {t('No camera here can count push-ups. You can watch the others.')}
          </Text>
        </Middle>
      )}
      {isFlying && (
        <View style={styles.overStage}>
          {clock.digit !== null && <CountdownDigit digit={clock.digit} />}
          {isPlaying && hint !== null && <PushupSetupGuide status={status} phase={phase} hint={hint} />}
          {!isPlaying && <Watching />}
        </View>
      )}
      {(state === 'countdown' || state === 'live') && !isFlappy && (
        <Middle>
          {clock.digit !== null ? (
            <CountdownDigit digit={clock.digit} />
          ) : isPlaying ? (
            <>
              <CountRing
                count={tracking.count}
                progress={timeLeft}
                color={leaderId === self.id && tracking.count > 0 ? self.color : '#FFFFFF'}
              />
              <PushupSetupGuide status={status} phase={phase} hint={hint} />
            </>
          ) : (
            <Watching />
          )}
        </Middle>
      )}
      {state === 'finished' && (
        <ScrollView
          style={styles.fill}
          contentContainerStyle={[styles.results, { paddingBottom: bottom + spacing.lg }]}
        >
          {isSolo ? (
            <SoloResult
              game={game}
              reps={own?.count ?? 0}
              score={own?.score ?? 0}
              survivedMs={own?.survivedMs ?? null}
              saving={saving ?? 'saving'}
              onRetry={room.saveAgain}
            />
          ) : (
            <BattleResults
              game={game}
              rows={rows}
              selfId={self.id}
              saving={isDemo ? 'demo' : isPlaying ? (saving ?? 'saving') : null}
              onRetry={room.saveAgain}
            />
          )}
          {isStarter ? (
            <Button size="lg" title={t('Play again')} onPress={() => controller.current?.rematch()} />
          ) : (
            <Text variant="body" color="#FFFFFF" align="center">
              {t('This round is over. Stay for the next one.')}
            </Text>
          )}
          <Button variant="secondary" title={t('Leave')} onPress={leave} />
        </ScrollView>
      )}
    </View>
  );
}

/** Most rounds have no bird. */
const Stage = createLazyPart<Parameters<typeof FlappyBurnStage>[0]>(
  async () => (await import('../bird/FlappyBurnStage')).FlappyBurnStage,
);

function Watching() {
  const { t } = useLocalization();
  return (
    <View style={styles.note}>
      <Text variant="label" color="#FFFFFF" align="center">
        {t('You are watching this round. Join the next one.')}
      </Text>
    </View>
  );
}

const Middle = ({ children }: { children: ReactNode }) => <View style={styles.middle}>{children}</View>;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#0B0B0D' },
  fill: { flex: 1 },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.xl,
  },
  note: { padding: spacing.md, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  track: {
    height: 4,
    marginTop: spacing.sm,
    marginHorizontal: spacing.lg,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
  },
  left: { height: 4, backgroundColor: '#FFFFFF' },
  overStage: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', paddingBottom: 120 },
  results: {
    ...pageColumn,
    maxWidth: 512,
    flexGrow: 1,
    justifyContent: 'center',
    gap: spacing.md,
    paddingTop: spacing.lg,
  },
});
