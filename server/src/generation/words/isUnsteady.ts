import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { RequestWords } from './readRequestWords.ts';

export type Trainee = Pick<UserPrivateMeta, 'age' | 'weightKg' | 'experienceLevel'>;

/** Nobody learns to jump at this age, or with this weight. */
export const LATEST_JUMP_AGE = 60;
export const HEAVIEST_JUMPER_KG = 110;

export const BALANCE =
  /(?<!\b(?:no|good|great|fine) )\bbalance\b(?! (?:ball|board|(?:\w+ )?out|between|my training))|\b(?:not|n['’]?t|never|prevent|avoid|stop|against|(?:afraid|scared|frightened) of|fear of)(?: \w+)? (?:fall|falls|falling)\b/;

const SEAT = /^(?:CHAIR|EXERCISE_MAT)$/;

/** Whoever begins at this age, or with this weight, trains to get up from a chair, and not from the floor. */
const FRAIL_AGE = 70;
const HARD_TO_RAISE_KG = 130;
export const isFrailStart = ({ age, weightKg, experienceLevel }: Trainee) =>
  ((age ?? 0) >= FRAIL_AGE || (weightKg ?? 0) >= HARD_TO_RAISE_KG) && experienceLevel === 'Beginner';

const isAtChair = ({ gymChoice, customEquipment = [] }: RequestWords['wishes'], { age, weightKg }: Trainee) =>
  ((age ?? 0) >= LATEST_JUMP_AGE || (weightKg ?? 0) >= HARD_TO_RAISE_KG) &&
  gymChoice === 'custom' &&
  customEquipment.includes('CHAIR') &&
  customEquipment.every((code) => SEAT.test(code));
/** Whoever fears to fall, or is old and trains at a chair, or too old or heavy to get up from the floor. */
export const isUnsteady = (text: string, wishes: RequestWords['wishes'], trainee: Trainee) =>
  (BALANCE.test(text) && (trainee.age ?? 18) >= 18) ||
  isAtChair(wishes, trainee) ||
  (((trainee.age ?? 0) >= LATEST_JUMP_AGE || (trainee.weightKg ?? 0) >= HEAVIEST_JUMPER_KG) &&
    /\bno floor\b/.test(text));
