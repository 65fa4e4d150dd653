/*
 * Creates the one clap store of the app and ties it to its surroundings: claps go to the endpoint
 * of their kind, a change of user empties the store, and leaving the active phase sends what still
 * waits.
 */
import { clapFitnessActivity } from '@corvanta/shared/src/api/client/clapFitnessActivity.generated';
import { clapUserPost } from '@corvanta/shared/src/api/client/clapUserPost.generated';
import { clapWorkoutLog } from '@corvanta/shared/src/api/client/clapWorkoutLog.generated';
import { MOST_CLAPS_PER_PERSON } from '@corvanta/shared/src/reactions/Claps';
import { onUserChange } from '#/lib/session/userChange';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import { type ClapKind, createClapCounts } from './createClapCounts';

/**
 * `satisfies` makes a new `ClapKind` without a sender a type error.
 */
const SENDERS = {
  workout: clapWorkoutLog,
  post: clapUserPost,
  activity: clapFitnessActivity,
} satisfies Record<ClapKind, unknown>;
const FLUSH_DELAY_MS = 700;

export const clapCounts = createClapCounts({
  send: async ({ kind, id }, count) => (await SENDERS[kind](id, { count })).data,
  mostPerPerson: MOST_CLAPS_PER_PERSON,
  delayMs: FLUSH_DELAY_MS,
});

onUserChange(() => clapCounts.clear());
onAppPhaseChange((phase) => {
  if (phase !== 'active') void clapCounts.flushAll();
});
