import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { isFelt, isStraining } from '../exercises/bears.ts';
import { JUST_HURT, TORN } from '../words/sore.table.ts';
import { type Movement, MOVEMENTS } from './movements.table.ts';
import {
  CARE,
  CARE_OF_ARMS,
  CARE_OF_PUSH,
  INSTEAD,
  OF_ARMS,
  SORE_PARTS,
  type SorePart,
} from './care.table.ts';
import { OF_SORE_LIFTS, type SoreLift } from './soreLifts.table.ts';
import { type Lift, LIFTS, OF_LEGS } from './strength.table.ts';
import type { Facts } from './tellFacts.ts';

interface Spared {
  lifts: readonly Movement[];
  /** It belongs to the day as well. */
  care: readonly Movement[];
  /** These would hurt. */
  without: readonly Movement[];
  /** All of the day is another one. */
  instead?: readonly Movement[];
}

const OVERHEAD_FINE = /\boverhead(?: press\w*)? (?:is|feels|are) (?:fine|ok(?:ay)?|good|no problem)\b/i;

/** The heavy lifts of the day, in a way that what hurts can bear. Null where no way is known. */
export function spareLifts({ asked, injuries, text }: Facts, lifts: readonly Lift[]): Spared | null {
  const isBorne = (lift: Lift) => {
    const [name = ''] = MOVEMENTS[lift].split(/ \d/);
    return !isStraining(injuries, name) && !isFelt(injuries, name);
  };
  if (lifts.every(isBorne)) return { lifts, care: [], without: [] };
  const part = tellPart(injuries);
  if (!part) return null;
  const isFresh = JUST_HURT.test(text) || (TEARS.includes(part) && TORN.test(text));
  // Nothing is heavy without the belly.
  if (isFresh && injuries.includes('Abdominal strain')) return null;
  const instead = isFresh ? INSTEAD[part] : undefined;
  if (instead) return { lifts: instead.slice(0, 1), care: instead.slice(1), without: [], instead };
  const spared = lifts.flatMap((lift): readonly Movement[] => {
    if (isBorne(lift)) return [lift];
    // Who names front squats knows that these are kinder to the knees.
    if (lift === 'liftSquat' && part === 'Knee' && asked.wanted.some(isFrontSquat)) return ['frontSquat'];
    if (lift === 'liftBench' && part === 'Shoulder' && OVERHEAD_FINE.test(text))
      return ['liftPressFine', 'liftBenchShoulder'];
    const name = `${lift}${part}`;
    return isSoreLift(name) ? [name] : [];
  });
  const isForLegs = lifts.some((one) => OF_LEGS.test(one));
  return spared.length < lifts.length
    ? null
    : {
        lifts: spared,
        care:
          isForLegs && OF_ARMS.includes(part)
            ? CARE_OF_ARMS
            : part === 'Hand' && lifts.includes('liftBench')
              ? CARE_OF_PUSH
              : CARE[part],
        without: LIFTS.filter((one) => !isBorne(one)),
      };
}

/** These need months to heal. */
const TEARS: readonly SorePart[] = ['Hamstring', 'Chest'];

const isFrontSquat = ({ exerciseCode }: Exercise) => exerciseCode === 'FRONT.SQUAT';

/** Whoever hurts in two places needs a coach who sees them. */
const tellPart = (injuries: readonly string[]): SorePart | undefined =>
  SORE_PARTS.find(([, names]) => injuries.every((one) => names.test(one)))?.[0];

export const isSoreLift = (name: string): name is SoreLift => name in OF_SORE_LIFTS;
