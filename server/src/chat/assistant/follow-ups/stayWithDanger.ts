import { type Care, GRAVE } from '@corvanta/shared/src/health/care/Care';
import type { Answer, Thread } from '../Answer.ts';
import type { Asker } from '../Asker.ts';
import type { Wish } from '../understand/Wish.ts';
import { readFollowUp } from './readFollowUp.ts';

/** After these, nobody trains before somebody has looked at it. */
export const DANGERS: readonly Care[] = [...GRAVE, 'lowSugar', 'pills', 'unsure'];

/** What somebody may write down or ask for all the same. */
const UNHARMFUL: readonly Wish['kind'][] = ['food', 'meal', 'avoids', 'foodFacts', 'log', 'progress'];

/** As sure as a thing has to be that ends the help. */
const SURE = 0.6;

/**
 * Somebody was in danger some hours ago. Until somebody has looked at it they get no workout, plan or praise, but the same
 * help again, or a kind word. Null for what does no harm.
 */
export function stayWithDanger(
  { t }: Asker,
  threads: readonly Thread[],
  { text, wish }: { text: string; wish: Wish },
  help: (care: Care) => string,
): Answer | null {
  const danger = threads.find((thread) => thread.about === 'danger');
  if (!danger || danger.isOver) return null;
  const says = readFollowUp(text);
  const isSaid = (one: 'settled' | 'helped') => (says.get(one) ?? 0) > SURE;
  if (isSaid('settled') && (says.get('dismiss') ?? 0) < SURE) {
    return {
      text: t('I’m glad that somebody has looked at it. Go by what they said, and take it easy.'),
      leaves: [{ ...danger, isOver: true }],
    };
  }
  if (wish.kind === 'care') return null;
  if (isSaid('helped')) {
    return { text: t('Good that you have somebody with you now. Stay with them, and do what they say.') };
  }
  if (UNHARMFUL.includes(wish.kind)) return null;
  return {
    text: t('{help} Training can wait. When somebody has looked at it, tell me, and we go on.', {
      help: help(danger.care),
    }),
  };
}
