import type { Answer } from '../Answer.ts';
import type { Turn } from '../Turn.ts';

/** "No" after a route, a figure or "Which meal was that?" is said of these, and not of the water that was logged before them. */
export function keepLogged({ wish, open: [latest] }: Turn, answer: Answer): Answer {
  const isLogged = latest?.about === 'entry' || latest?.about === 'logged';
  return isLogged && wish.kind !== 'thanks' && !answer.leaves && answer.asks?.about !== 'logged'
    ? { ...answer, leaves: [{ about: 'unclear', isTalk: true }] }
    : answer;
}
