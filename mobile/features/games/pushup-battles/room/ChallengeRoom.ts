import type { AvatarPicture } from '#/components/kit/Avatar';
import type { ChallengeGame } from '@corvanta/shared/src/games/pushups/challengeGames';

export interface ChallengeParticipant {
  id: string;
  name: string;
  /** Six hexadecimal digits after a "#". */
  color: string;
  /** An address, or a picture that ships with the app. */
  avatarUri: AvatarPicture | null;
}

export type ParticipantPhase = 'joined' | 'ready' | 'counting' | 'done' | 'declined';

/** One contestant as the screens show them. */
export interface ChallengeParticipantState extends ChallengeParticipant {
  ready: boolean;
  count: number;
  phase: ParticipantPhase;
  /** Pipes passed. */
  score: number;
  /** How long the bird was in the air, once that is known. */
  survivedMs: number | null;
  isCreator: boolean;
  connected: boolean;
}

export type ChallengeRoomState = 'lobby' | 'countdown' | 'live' | 'finished';

export interface ChallengeRoomMeta {
  state: ChallengeRoomState;
  creatorId: string | null;
  /** When the countdown ends. All times are those of the room's clock. */
  startAtMs: number | null;
  endAtMs: number | null;
  durationSec: number;
  game: ChallengeGame;
  /** Of the bird's course. */
  seed: number | null;
  /** Who takes part in the round. The others watch. */
  playerIds: readonly string[];
  /** Who can begin the next round. */
  starterId: string | null;
}

export interface SoloRoundResult {
  game: ChallengeGame;
  reps: number;
  score: number;
  survivedMs: number | null;
  startAtMs: number;
  endAtMs: number;
}

export type RoomConnection = 'connecting' | 'connected' | 'reconnecting' | 'failed';

/** What the room's screen asks of whoever runs the room: the service, or the phone by itself. */
export interface ChallengeController {
  /** The clock that the room's times belong to. */
  now: () => number;
  /** Whether this phone's camera can count. Nobody waits for one that can't to begin. */
  setAble: (isAble: boolean) => void;
  setReady: (isReady: boolean) => void;
  start: () => void;
  reportCount: (count: number) => void;
  /** The bird on its way: how high it is, and what it has passed. */
  reportFlight: (flight: { altitude: number; score: number }) => void;
  reportCrash: (crash: { score: number; survivedMs: number }) => void;
  rematch: () => void;
  /** Ends the round for this person, with what they have. */
  commitFinal: () => void;
  disconnect: () => void;
}
