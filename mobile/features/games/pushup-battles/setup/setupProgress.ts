import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';
import type { PushupPhase } from '@corvanta/shared/src/games/pushups/PushupRepCounter';
import type { SetupHint } from '@corvanta/shared/src/games/pushups/PushupTracker';

type StepState = 'pending' | 'active' | 'done';

/** What somebody has to show the camera before a round. */
export interface SetupProgress {
  place: StepState;
  lock: StepState;
  rep: StepState;
  allSet: boolean;
}

export type SetupStep = 'camera' | 'place' | 'lock' | 'rep' | 'set';

interface TrackingStatus {
  status: string;
  phase: PushupPhase;
  setupIssue: SetupHint | null;
  practiceReps: number;
  game: ChallengeGame;
}

/** A bird also has to learn how far its person goes down. */
export const practiceRepsNeeded = (game: ChallengeGame) => (game === 'FLAPPY_BURN' ? 2 : 1);

export function setupProgress({
  status,
  phase,
  setupIssue,
  practiceReps,
  game,
}: TrackingStatus): SetupProgress {
  const isTracking = status === 'running' && (phase === 'up' || phase === 'down');
  const isPlaced = status === 'running' && phase !== 'lost' && (isTracking || setupIssue === null);
  const hasReps = practiceReps >= practiceRepsNeeded(game);
  const place = isPlaced ? 'done' : 'active';
  const lock = isTracking ? 'done' : isPlaced ? 'active' : 'pending';
  const rep = !isTracking ? 'pending' : hasReps ? 'done' : 'active';
  return { place, lock, rep, allSet: place === 'done' && lock === 'done' && rep === 'done' };
}

export function setupStep(progress: SetupProgress, isCameraReady: boolean): SetupStep {
  if (!isCameraReady) return 'camera';
  return (['place', 'lock', 'rep'] as const).find((step) => progress[step] !== 'done') ?? 'set';
}
