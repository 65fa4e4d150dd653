import type { Maker } from '../words/Maker.ts';
import { BENCH } from '../words/readGear.ts';
import type { Near } from './findSessions.ts';
import type { SessionRequest } from './SessionRequest.ts';

/** Hardly anybody begins with sets of push-ups or jumps. */
const EASIER: Readonly<Record<string, string>> = {
  'Push-Up': 'Incline Push-Up',
  'Diamond Push-Up': 'Incline Push-Up',
  'Jump Squat': 'Bodyweight Squat',
  'Jumping Lunge': 'Bodyweight Reverse Lunge',
  'Skater Jump': 'Step Jack',
};

/** Nobody learns to squat with the bar in front. */
const FIRST: Readonly<Record<string, string>> = { 'Barbell Front Squat': 'Barbell Squat' };

/** Few women do several sets of them. */
const HELPED: Readonly<Record<string, string>> = {
  'Pull-Up': 'Assisted Pull-Up',
  'Chin-Up': 'Assisted Chin-Up',
};

/** They are for whoever can't do more. */
const HARDER: Readonly<Record<string, string>> = {
  'Wall Push-Up': 'Incline Push-Up',
  'Knee Push-Up': 'Push-Up',
  'Assisted Pull-Up': 'Pull-Up',
  'Assisted Chin-Up': 'Chin-Up',
  'Assisted Dip': 'Dip',
  'Negative Pull-Up': 'Pull-Up',
};
/** Whoever has a bench doesn't lie on the floor. */
const ON_BENCH: Readonly<Record<string, string>> = { 'Dumbbell Floor Press': 'Dumbbell Bench Press' };

/** Whoever names a chair gets up from it. */
const ON_CHAIR: Readonly<Record<string, string>> = { 'Bodyweight Squat': 'Chair Squat' };
/** It stops the arms before they go deep. */
const SPARED_BY_FLOOR = /^(?:Shoulder|Elbow|Wrist|Hand|Chest|Operated)/;

/** Who was operated and may do everything again lies on the bench like others. */
const IS_CLEARED = /\b(?:all clear|cleared|signed (?:me )?off|fully healed|alta m[eé]dica)\b/i;

const FAR_FROM_ARMS = /^(?:Knee|Ankle|Foot|Calf|Hamstring|Thigh)/;

/** "I want my first pull-up" */
const WANTS_HELP = /\b(?:first|assist\w*|help|never|can['’]?t|primera|ayuda|asistid\w*|nunca)\b/i;
const LATE_AGE = 60;

/** "Treadmill, 30 min" is a walk for whoever begins and says nothing of running. */
const RUNS = /\b(?:run|jog|sprint|interval|hiit|(?<!\bcinta (?:de|para) )corr|trot|carrera)/i;
export const WALK = 'Treadmill Walking';
export const walksFirst = (name: string, { person: { privateMeta } }: Maker, text: string) =>
  (privateMeta?.experienceLevel === 'Beginner' || (privateMeta?.age ?? 0) >= LATE_AGE) &&
  name === 'Treadmill Running' &&
  !RUNS.test(text);
/** And for all who do something else besides. */
export const nameRide = (name: string, text: string) =>
  name === 'Treadmill Running' && !RUNS.test(text) ? WALK : name;
const LONG_RUN_SECONDS = 600;
const isLongRun = ({ session }: Near, name: string) =>
  session.moves.some((move) => move.name === name && (move.seconds ?? 0) >= LONG_RUN_SECONDS);

/** What a coach planned for somebody who has trained for a shorter or a longer time is another exercise here. */
export function nameForLevel(
  { maker, asked, heard, injuries, text }: SessionRequest,
  near: Near,
  name: string,
): string {
  const { experienceLevel, gender, age } = maker.person.privateMeta ?? {};
  const isNew = experienceLevel === 'Beginner';
  if (walksFirst(name, maker, text) && isLongRun(near, name)) return WALK;
  const isForOthers = isNew && near.ask.ask.person.experienceLevel !== 'Beginner';
  const isStrong =
    gender === 'Male' && (age ?? 0) < LATE_AGE && injuries.every((one) => FAR_FROM_ARMS.test(one));
  const isTooEasy = isStrong && (name === 'Wall Push-Up' || (!isNew && !WANTS_HELP.test(text)));
  const isNamed = asked.wanted.some(({ exerciseName }) => exerciseName === name);
  const isHelped =
    gender === 'Female' &&
    experienceLevel !== 'Advanced' &&
    (asked.wishes.gymChoice ?? 'gym') === 'gym' &&
    !isNamed;
  const hasBench =
    asked.wishes.customEquipment?.includes(BENCH) === true &&
    (IS_CLEARED.test(text) || !injuries.some((one) => SPARED_BY_FLOOR.test(one)));
  const isFrail = isNew && (injuries.length > 0 || (age ?? 0) >= LATE_AGE);
  const other =
    (heard.gear.includes('CHAIR') && isFrail && !isNamed ? ON_CHAIR[name] : undefined) ??
    (hasBench && !isNamed ? ON_BENCH[name] : undefined) ??
    (isForOthers || (isNew && gender === 'Female' && name === 'Push-Up' && !isNamed)
      ? EASIER[name]
      : undefined) ??
    (isNew && !isNamed ? FIRST[name] : undefined) ??
    (isHelped ? HELPED[name] : undefined) ??
    (isTooEasy ? HARDER[name] : undefined);
  return other && near.session.moves.every((move) => move.name !== other) ? other : name;
}
