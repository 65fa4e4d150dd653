import type { StoredMessage } from '../messages.ts';
import type { Answer, Question, Thread } from './Answer.ts';
import type { Asker } from './Asker.ts';
import { findByPlace, YES } from './follow-ups/findByPlace.ts';
import { type FollowUp, readFollowUp } from './follow-ups/readFollowUp.ts';
import { hear, type Said, understand } from './understand.ts';
import type { Wish } from './understand/Wish.ts';

/** What somebody has written, and all that the answer depends on. */
export interface Turn extends Said {
  asker: Asker;
  messageId: string;
  /** What it is taken for by itself. */
  wish: Wish;
  /** The words that the wish was understood by. */
  wishText: string;
  /** How likely it says one of these of what came before, from 0 to 1. */
  likely: Likely;
  /** What the assistant has just asked. */
  asked: Question | null;
  /** What can be gone on with, the latest first. */
  open: readonly Thread[];
}

type Likely = (...all: FollowUp[]) => number;

/** Null leaves the answer to the next one. */
export type Step = (turn: Turn) => Answer | null;

const LIKELY = 0.5;

export function weighFollowUps(said: Said): Likely {
  const says = readFollowUp(said);
  return (...all) => Math.max(...all.map((one) => says.get(one) ?? 0));
}

/** "The second one" of what they may have meant, or a "yes" to the only one, is heard as if they had written it. */
function findChosen(heard: Said, wishes: readonly string[], wish: Wish): string | undefined {
  // "Add 2 eggs for lunch" begins like one, and so does "OK, my chest hurts".
  const wantsOther = wish.kind !== 'unclear' && wish.kind !== 'thanks';
  if (wishes.length === 1 && !wantsOther && YES.test(heard.text.trim().toLowerCase())) return wishes[0];
  return weighFollowUps(heard)('choose') > LIKELY ? findByPlace(heard.text, wishes) : undefined;
}

export function toTurn(
  asker: Asker,
  { id, body }: StoredMessage,
  asked: Question | null,
  open: readonly Thread[],
): Turn {
  const heard = hear(asker, body.text ?? '');
  const understood = understand(asker, asked, heard);
  const chosen = asked?.about === 'wish' ? findChosen(heard, asked.wishes, understood.wish) : undefined;
  const said = chosen ? hear(asker, chosen) : heard;
  return {
    asker,
    messageId: id,
    ...said,
    ...(chosen ? understand(asker, asked, said) : understood),
    likely: weighFollowUps(said),
    asked,
    open,
  };
}
