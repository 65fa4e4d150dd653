/*
 * Names the two challenge games and holds their titles, round lengths and a runtime check for
 * unknown values.
 */
import { type Phrase, phrase } from '../../localization/phrase.ts';
import { FLAPPY_MAX_ROUND_S } from './flappyCourse.ts';

/** Most push-ups in a minute, or a bird that flies by them. */
export type ChallengeGame = 'ONE_MIN_MAX' | 'FLAPPY_BURN';

export const DEFAULT_CHALLENGE_GAME: ChallengeGame = 'ONE_MIN_MAX';

export const CHALLENGE_GAME_TITLES: Record<ChallengeGame, Phrase> = {
  ONE_MIN_MAX: phrase('Vir Ida Zod'),
  FLAPPY_BURN: phrase('Razavo Dovo'),
};

export const CHALLENGE_DURATION_SEC = 60;
export const CHALLENGE_COUNTDOWN_MS = 3000;
/** Open to everybody. */
export const PUBLIC_CHALLENGE_ROOM_ID = 'pushc_public_demo';

/**
 * The compiler won't notice a new game missing here, as it would in the titles.
 */
export const isChallengeGame = (value: unknown): value is ChallengeGame =>
  value === 'ONE_MIN_MAX' || value === 'FLAPPY_BURN';

/**
 * Gives 60000 or 120000; the pipes are laid out for the same 120 seconds.
 */
export const roundLengthMs = (game: ChallengeGame) =>
  1000 * (game === 'FLAPPY_BURN' ? FLAPPY_MAX_ROUND_S : CHALLENGE_DURATION_SEC);
