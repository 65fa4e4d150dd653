import { previewCorvantaWordsMove } from '@corvanta/shared/src/api/client/previewCorvantaWordsMove.generated';
import type { WordsGame, WordsPreview } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK } from '@corvanta/shared/src/games/words/wordRules';
import { useEffect, useState } from 'react';
import { type Draft, toPlacements } from './draft';

/** The fingers rest for this long before the server is asked. */
const REST_MS = 250;

/** What the server would say to the draft, or null while it hasn't. An answer to an earlier draft counts for nothing. */
export function usePreview({ gameId, version }: WordsGame, draft: Draft): WordsPreview | null {
  const placements = toPlacements(draft);
  const isReady = placements.length > 0 && placements.every(({ letter }) => letter !== BLANK);
  const question = isReady ? JSON.stringify({ version, placements }) : '';
  const [answer, setAnswer] = useState<{ question: string; preview: WordsPreview } | null>(null);
  useEffect(() => {
    if (!question) return undefined;
    const asking = new AbortController();
    const ask = async () => {
      const body = JSON.parse(question) as object;
      const { data } = await previewCorvantaWordsMove(gameId, body, { signal: asking.signal });
      if (data && !asking.signal.aborted) setAnswer({ question, preview: data });
    };
    // Without an answer the play is sent all the same, and judged then.
    const timer = setTimeout(() => void ask().catch(() => {}), REST_MS);
    return () => {
      clearTimeout(timer);
      asking.abort();
    };
  }, [gameId, question]);
  return answer && answer.question === question ? answer.preview : null;
}
