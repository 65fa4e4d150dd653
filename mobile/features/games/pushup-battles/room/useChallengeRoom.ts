import { CHALLENGE_GAME_TITLES, DEFAULT_CHALLENGE_GAME } from '@corvanta/shared/src/pushups/challengeGames';
import { useEffect, useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { logPushupWorkout } from '#/features/training/pushup-counter/logPushupWorkout';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import { createChallengeDemo } from '../demo/createChallengeDemo';
import { DEMO_CAST } from '../demo/demoCast';
import { battleLogId } from '../results/battleLogId';
import { queueBattleResult } from '../results/queueBattleResult';
import type { Saving } from '../results/SavedLine';
import type { ChallengeController, SoloRoundResult } from './ChallengeRoom';
import { createChallengeRoomStore } from './createChallengeRoomStore';
import { createChallengeSession, type FinishedRound } from './createChallengeSession';
import { toParticipant } from './localParticipant';

/** A room for as long as its screen is open: what is in it, who runs it, and what becomes of its results. */
export function useChallengeRoom(params: RootStackParams['PushupChallenge']) {
  const {
    roomId,
    role = 'guest',
    demo: isDemo = false,
    solo: isSolo = false,
    game = DEFAULT_CHALLENGE_GAME,
  } = params;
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

  /** Also runs for a room that was just left: then only the toast is still seen. */
  const save = async (hasReps: boolean, keep: () => Promise<void>, failure: string) => {
    if (isDemo) return setSaving('demo');
    if (!hasReps) return setSaving('nothing');
    if (!userId) return setSaving('guest');
    retry.current = () => void save(hasReps, keep, failure);
    setSaving('saving');
    try {
      await keep();
      setSaving('saved');
    } catch {
      setSaving('failed');
      toast.error(failure);
    }
  };

  const logSoloSet = (result: SoloRoundResult) => {
    const { reps, startAtMs, endAtMs } = result;
    const title = CHALLENGE_GAME_TITLES[result.game].source;
    const workoutLogId = userId && battleLogId(roomId, startAtMs, userId);
    void save(
      reps > 0,
      () => logPushupWorkout({ reps, startAtMs, endAtMs, title, ...(workoutLogId && { workoutLogId }) }),
      t("Couldn't save your pushups"),
    );
  };
  const saveBattle = (finished: FinishedRound) => {
    const hasReps = finished.results.some(({ id, count }) => id === self.id && count > 0);
    void save(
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
    const isLocal = isDemo || isSolo;
    const created = isLocal
      ? createChallengeDemo({
          store,
          localParticipant: self,
          game,
          cast: DEMO_CAST,
          ...(isSolo && { solo: { onRoundFinished: (result) => latest.current.logSoloSet(result) } }),
        })
      : createChallengeSession({
          roomId,
          role,
          store,
          localParticipant: self,
          ...(role === 'creator' && { game }),
          onResultsUpdated: (finished) => latest.current.saveBattle(finished),
        });
    controller.current = created;
    return () => {
      created.commitFinal();
      created.disconnect();
      controller.current = null;
    };
  }, [game, isDemo, isSolo, latest, role, roomId, self, store]);

  return {
    ...room,
    store,
    self,
    controller,
    now: () => controller.current?.now() ?? Date.now(),
    saving,
    saveAgain: () => retry.current(),
  };
}
