import { DEFAULT_CHALLENGE_GAME } from '@corvanta/shared/src/games/pushups/challengeGames';
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { getUserId } from '#/lib/session/sessionState';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { createChallengeDemo } from '../demo/createChallengeDemo';
import { DEMO_CAST } from '../demo/demoCast';
import { keepRunningRound, queueBattleResult, storeSoloRound } from '../results/queueBattleResult';
import type { Saving } from '../results/SavedLine';
import type { ChallengeController, SoloRoundResult } from './ChallengeRoom';
import { createChallengeRoomStore } from './createChallengeRoomStore';
import { createChallengeSession, type FinishedRound } from './createChallengeSession';
import { toParticipant } from './localParticipant';
import { findLeader } from './standings';

/** A room for as long as its screen is open: what is in it, who runs it, and what becomes of its results. */
export function useChallengeRoom(params: RootStackParams['PushupChallenge']) {
  const { roomId, role = 'guest', game = DEFAULT_CHALLENGE_GAME } = params;
  const kind = params.solo ? 'solo' : params.demo ? 'demo' : 'live';
  const { sourceSquadId, sourceConversationId, sourceTargetUserId } = params;
  const { t } = useLocalization();
  const { authData } = useAuth();
  const [userId] = useState(authData?.userInfo.userId);
  const [self] = useState(() => toParticipant(authData?.userInfo));
  const [store] = useState(() => createChallengeRoomStore(game));
  const room = useExternalStore(store);
  const controller = useRef<ChallengeController | null>(null);
  const [saving, setSaving] = useState<Saving | null>(null);
  const retry = useRef<() => void>(() => {});

  const savedRound = useRef(0);

  /** Also runs for a room that was left: then only the toast is still seen. */
  const save = async (startAtMs: number, hasReps: boolean, keep: () => Promise<void>, failure: string) => {
    if (!hasReps) return setSaving('nothing');
    if (!userId) return setSaving('guest');
    if (getUserId() !== userId) return; // has signed out since
    retry.current = () => void save(startAtMs, hasReps, keep, failure);
    setSaving('saving');
    try {
      await keep();
      setSaving('saved');
      if (!controller.current && savedRound.current !== startAtMs) toast.success(t('Saved to your workouts'));
      savedRound.current = startAtMs;
    } catch (error) {
      reportUnexpected(error);
      setSaving('failed');
      toast.error(failure);
    }
  };

  const logSoloSet = (result: SoloRoundResult) => {
    const { reps, startAtMs, endAtMs } = result;
    const keep = async () => {
      if (userId) await storeSoloRound(userId, roomId, { game: result.game, reps, startAtMs, endAtMs });
    };
    void save(startAtMs, reps > 0, keep, t("Couldn't save your pushups"));
  };
  const saveBattle = (finished: FinishedRound) => {
    const hasReps = finished.results.some(({ id, count }) => id === self.id && count > 0);
    void save(
      finished.round.startAtMs,
      hasReps || finished.results.length > 1,
      async () => {
        if (!userId) return;
        await queueBattleResult(userId, roomId, finished, {
          ...(sourceSquadId && { sourceSquadId }),
          ...(sourceConversationId && { sourceConversationId }),
          ...(sourceTargetUserId && { sourceTargetUserId }),
        });
      },
      t("Couldn't save battle results"),
    );
  };
  const latest = useLatest({ logSoloSet, saveBattle });

  useEffect(() => {
    const shared = { store, localParticipant: self };
    const solo = { onRoundFinished: (result: SoloRoundResult) => latest.current.logSoloSet(result) };
    const created =
      kind === 'live'
        ? createChallengeSession({
            ...shared,
            roomId,
            role,
            ...(role === 'creator' && { game }),
            onResultsUpdated: (finished) => latest.current.saveBattle(finished),
          })
        : createChallengeDemo({ ...shared, game, cast: DEMO_CAST, ...(kind === 'solo' && { solo }) });
    controller.current = created;
    return () => {
      created.commitFinal();
      created.disconnect();
      controller.current = null;
    };
  }, [game, kind, latest, role, roomId, self, store]);

  const { meta, rows } = room;
  const own = rows.find(({ id }) => id === self.id);
  const isPlaying = meta.state !== 'lobby' && meta.playerIds.includes(self.id);
  const isCounted = isPlaying && meta.state === 'live' && own?.phase === 'counting' && kind !== 'demo';
  const reps = isCounted ? own.count : 0;
  useEffect(() => {
    const { game: played, startAtMs, endAtMs } = store.getSnapshot().meta;
    if (!userId || reps === 0 || startAtMs === null) return;
    keepRunningRound(userId, roomId, {
      game: played,
      reps,
      startAtMs,
      endAtMs: Date.now(),
      ...(kind === 'live' && endAtMs !== null && { runsUntilMs: endAtMs }), // a solo round ends with its screen
    }).catch(reportUnexpected);
  }, [kind, reps, roomId, store, userId]);

  return {
    ...room,
    roomId,
    role,
    kind,
    store,
    self,
    own,
    isPlaying,
    leaderId: findLeader(rows, meta.game),
    controller,
    now: () => controller.current?.now() ?? Date.now(),
    saving,
    saveAgain: () => retry.current(),
  };
}

export type OpenRoom = ReturnType<typeof useChallengeRoom>;
