import { normalizeSpoken } from '@corvanta/shared/src/text/spoken/normalizeSpoken';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import type { VoiceToolArgs, VoiceToolCall } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import type { Answer, Entry } from '../Answer.ts';
import { logByHand, takeBack } from '../answers/logByHand.ts';
import type { Asker } from '../Asker.ts';
import { readNamedDay } from '../understand/readEatenAt.ts';
import type { Further } from './Further.ts';
import type { FollowUp } from './readFollowUp.ts';

const LIKELY = 0.4;
const DAY_MS = 86_400_000;
/** "2 l", "1 glass", "77.4" */
const AMOUNT = /(?<amount>\d+(?:\.\d+)?)\s*(?<unit>kg|lb|ml|l|oz|glass|cup|bottle)?(?:e?s)?\b/;
const ONE = /\b(?:an?|one)\b/g;
/** Nobody misreads the scale by more. */
const LARGEST_MISTAKE = 0.3;

/** Puts right, moves or takes back water, a weigh-in or a goal that was just logged. */
export function correctEntry(asker: Asker, entry: Entry, further: Further): Answer | null {
  const { says, text, messageId, isLatest } = further;
  const least = Math.max(LIKELY, says.get('-') ?? 0, says.get('others') ?? 0);
  const isSaid = (...all: FollowUp[]) => all.some((one) => (says.get(one) ?? 0) > least);
  const day = readNamedDay(text, asker.now) ?? (/\byesterday\b/.test(text) ? 1 : null);
  if (day !== null && isSaid('when') && !entry.isTakenBack) return move(asker, entry, day, messageId);
  const args = isLatest && isSaid('instead', 'detail') ? readAmount(entry, text) : null;
  if (args)
    return logInstead(asker, entry, { ...entry.call, args: { ...entry.call.args, ...args } }, messageId);
  if (!isSaid('undo') || entry.isTakenBack) return null;
  takeBack(asker, entry);
  return { text: asker.t('Taken back.'), leaves: [{ ...entry, isTakenBack: true }] };
}

/** What can't be logged so stays as it was. */
function logInstead(
  asker: Asker,
  entry: Entry,
  call: VoiceToolCall,
  messageId: string,
  then = asker,
): Answer {
  if (entry.isTakenBack) return logByHand(then, call, messageId);
  takeBack(asker, entry);
  const answer = logByHand(then, call, messageId);
  if (answer.leaves) return answer;
  const { leaves = [] } = logByHand(asker, entry.call, messageId);
  return { ...answer, leaves };
}

function readAmount({ call }: Entry, text: string): VoiceToolArgs | null {
  const found = AMOUNT.exec(normalizeSpoken(text).replace(ONE, '1'));
  if (!found) return null;
  const amount = Number(found.groups?.['amount']);
  const unit = found.groups?.['unit'];
  if (call.name === 'log_water') return { amount, ...(unit && { unit }) };
  if (call.name === 'log_goal') return { value: amount };
  const before = Number(call.args['weight']);
  const isNear = Math.abs(amount - before) <= before * LARGEST_MISTAKE;
  return isNear ? { weight: amount, ...(unit && { unit }) } : null;
}

/** "That was yesterday" */
function move(asker: Asker, entry: Entry, days: number, messageId: string): Answer {
  const day = addDaysYmd(asker.today, -days);
  const then = { ...asker, today: day, askedAt: asker.askedAt - days * DAY_MS };
  const answer = logInstead(asker, entry, entry.call, messageId, then);
  return answer.cards
    ? { ...answer, text: asker.t('That counts for {day} now.', { day: asker.sayDay(day) }) }
    : answer;
}
