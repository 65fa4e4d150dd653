import { Refusal } from '../api/refusal.ts';

/** So many invitations of a stranger wait for somebody who doesn't answer: each stands among the person's own. */
const MOST_ASKED = 5;

/** Takes how many others from the same person wait already. */
export function refuseMoreAsked(count: number) {
  if (count >= MOST_ASKED) {
    throw new Refusal(429, 'They haven’t answered your other invitations yet.', 'too_many_invitations');
  }
}
