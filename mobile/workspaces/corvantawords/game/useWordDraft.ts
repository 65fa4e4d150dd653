import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { useState } from 'react';
import { beginDraft, type Draft, followGame } from './draft';

/** The person's play as they put it together. It follows every new record of the game. */
export function useWordDraft(game: WordsGame) {
  const [draft, setDraft] = useState(() => beginDraft(game));
  const isOld = draft.gameId !== game.gameId || draft.version !== game.version;
  const current = isOld ? followGame(draft, game) : draft;
  if (isOld) setDraft(current);
  return { draft: current, changeDraft: (change: (now: Draft) => Draft) => setDraft(change) };
}
