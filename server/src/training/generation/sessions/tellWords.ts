import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isAtMachines } from '../exercises/isAtMachines.ts';
import { isSameRide } from '../exercises/isSameRide.ts';
import { isForPosture } from '../words/readRequestWords.ts';
import { ALSO_RIDDEN, FIRST_ON_MACHINE } from '../words/readMinutes.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import { STIFF } from './aims.table.ts';
import type { Heard } from './askFeatures.ts';
import { MOST_PARTS } from './namedParts.ts';
import type { SessionRequest, SessionWords } from './SessionRequest.ts';
import { isForEndurance } from './tellKinds.ts';

/** What else than strength somebody may want. */
const OTHER = /^(?:stretch|sweat|easy|play|steady)$/;

/** Whoever has so little time to lose weight at home gets no pauses. */
const LITTLE_TIME = 25;
const goesRound = (
  { wishes, split, wanted, buckets, muscleGroups }: SessionRequest['asked'],
  heard: SessionRequest['heard'],
) =>
  wishes.goal === 'muscleTone' &&
  !split &&
  wanted.length + buckets.length + muscleGroups.length + heard.injuries.length === 0 &&
  (wishes.durationMinutes ?? Infinity) <= LITTLE_TIME &&
  !isAtMachines(wishes) &&
  !heard.wishes.includes('easy');

/** "Dumbbells and a treadmill, chest and back" tells what stands there, and no ride trains the chest. */
const needsNoRide = ({ buckets, split, wishes }: SessionRequest['asked'], heard: Heard, said: string) =>
  heard.gear.length > 0 &&
  (buckets.length > 0
    ? buckets.length <= MOST_PARTS && !buckets.includes('legs')
    : UPPER.test(split ?? '')) &&
  wishes.cardio !== true &&
  wishes.goal !== 'muscleTone' &&
  !heard.wishes.includes('sweat') &&
  !FIRST_ON_MACHINE.test(said) &&
  !ALSO_RIDDEN.test(said);
const UPPER = /^(?:upper|push|pull)$/;

/** "I run" and "swim club tomorrow" tell of no place where somebody is today. */
const isThere = ({ exerciseEquipment }: Exercise, text: string) =>
  (exerciseEquipment?.required ?? []).length > 0 || /\b(?:pool|piscina|alberca)\b/i.test(text);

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
    ...(goesRound(asked, heard) && { wishes: { grouping: 'circuits', ...wishes } }),
    text,
    said,
    isForStretching: heard.wishes.includes('stretch') || kind === 'mobility',
    isForRear: /\brear\b|posterior/i.test(text) || isForPosture(said, asked),
    isForAll: split === 'fullBody' || isOpen,
    ridden: machines
      .filter((one) => isForEndurance(one) && isThere(one, text) && !needsNoRide(asked, heard, said))
      .filter((one, index, all) => !all.slice(0, index).some((other) => isSameRide(one, other))),
  };
}
