import { splitGraphemes } from '@corvanta/shared/src/text/splitGraphemes';
import { GUEST_OWNER } from '../draft/guestProgress';
import { keepAnswers, readKeptAnswers } from '../draft/keptAnswers';

const MOST_UNITS = 60;

/** The name that somebody gave in the welcome, or an empty text. */
export const readWelcomeName = async (owner = GUEST_OWNER): Promise<string> =>
  (await readKeptAnswers(owner)).displayName?.trim() ?? '';

/** The name stands among the answers to the questions, which go on from there. */
export async function saveWelcomeName(name: string, owner = GUEST_OWNER): Promise<void> {
  await keepAnswers(owner, { displayName: cutToLength(name.trim()) });
}

/** Never through the middle of a character: half an emoji is none. */
function cutToLength(name: string): string {
  if (name.length <= MOST_UNITS) return name;
  let kept = '';
  for (const character of splitGraphemes(name)) {
    if (kept.length + character.length > MOST_UNITS) break;
    kept += character;
  }
  return kept;
}
