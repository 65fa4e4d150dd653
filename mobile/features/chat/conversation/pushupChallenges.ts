import type { ChallengeTarget } from '@corvanta/shared/src/games/pushups/ChallengeTarget';
import { createSlot } from '#/lib/stores/createSlot';

/** Challenges somebody, or everybody in a conversation, to push-ups. There is no such choice until this is filled. */
export const pushupChallenges = createSlot<{ startChallenge?: (target: ChallengeTarget) => void }>({});
