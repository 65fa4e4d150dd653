import { isForPosture } from '../words/readRequestWords.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import { STIFF } from './aims.table.ts';
import type { SessionRequest, SessionWords } from './SessionRequest.ts';

/** What else than strength somebody may want. */
const OTHER = /^(?:stretch|sweat|easy|play|steady)$/;

/** What the words ask for, together with what the whole sentence means. */
export function tellWords({ asked, heard, text, said: told, machines }: SessionRequest): SessionWords {
  const { split, buckets, muscleGroups, wanted, kind, wishes } = asked;
  const said = toKnownWords(told);
  const isOpen =
    !split &&
    !kind &&
    // Whoever wants to lose weight walks, and needs no rows for it.
    wishes.goal !== 'muscleTone' &&
    wanted.length + buckets.length + muscleGroups.length + heard.injuries.length === 0 &&
    !heard.wishes.some((one) => OTHER.test(one)) &&
    !STIFF.test(text);
  return {
    ...asked,
    text,
    said,
    isForStretching: heard.wishes.includes('stretch') || kind === 'mobility',
    isForRear: /\brear\b|posterior/i.test(text) || isForPosture(said, asked),
    isForAll: split === 'fullBody' || isOpen,
    ridden: machines.flatMap(({ exerciseEquipment }) => exerciseEquipment?.required?.[0]?.[0] ?? []),
  };
}
