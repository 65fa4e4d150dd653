import { messageLinesFromBody } from '@corvanta/shared/src/coaching/messageLines';
import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getT } from '../localization/chosenLanguage';

/** What people read of a failure: the server's own words, or else the fallback. What the app raises itself is for the log. */
export function coachingErrorMessage(failure: unknown, fallback: string): string {
  const t = getT();
  const lines = messageLinesFromBody(toRecord(failure).error).map((line) => t(phraseFromData(line)));
  return lines.length > 0 ? lines.join('\n') : fallback;
}
