import type { Once } from '@corvanta/shared/src/api/client';
import { createCorvantaWordsGame } from '@corvanta/shared/src/api/client/createCorvantaWordsGame.generated';
import type { CorvantaWordsBotDifficultyEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { startDirectConversation } from '#/features/chat/store/conversations';
import { sendText } from '#/features/chat/store/sending';
import { getT } from '#/lib/localization/chosenLanguage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { wordsGameUrl } from './wordsGameUrl';

export interface NewGame {
  /** Null where nobody is hurried. */
  turnSeconds: number | null;
  maxPlayers: number;
  bots: CorvantaWordsBotDifficultyEnum[];
  userIds: string[];
  isOpen: boolean;
}

/** Makes a game, and writes to those who are invited: nothing else tells them of it. */
export async function makeGame({ turnSeconds, ...wanted }: NewGame, once: Once): Promise<WordsGame> {
  const mode = turnSeconds === null ? 'UNTIMED' : 'STANDARD';
  const { data } = await createCorvantaWordsGame({ ...wanted, mode, turnSeconds }, { once });
  if (!data) throw new Error('No response');
  const text = getT()('Let’s play CorvantaWords: {link}', { link: wordsGameUrl(data.gameId) });
  for (const userId of wanted.userIds) {
    // The game stands, and its link can be shared from there, too.
    await startDirectConversation(userId).then((id) => sendText(id, text), reportUnexpected);
  }
  return data;
}
