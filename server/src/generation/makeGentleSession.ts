/*
 * Turns a request for something milder than training into a written session, or null when none
 * fits. findSession settles the kind of day: a title, lists to draw from, the minutes an exercise
 * takes, and flags. makeGentleSession reads those flags to decide which exercises pass and what
 * equipment counts, then derives the number of exercises and rounds from the time available, and
 * finally leaves out what the person's own weights make too heavy. The checks in findSession form
 * a priority, since the first that matches wins, so reordering them changes who gets which day.
 */
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { findInLines, type Lines } from './exercises/findInLines.ts';
import { AFTER_BIRTH_MOVES, EASY, IN_CHAIR, STEADY } from './exercises/gentle.table.ts';
import { RELIEF } from './exercises/relief.table.ts';
import { STRETCHES, WHOLE_BODY_STRETCHES } from './exercises/stretched.table.ts';
import { fitOwnLoads, readOwnLoads } from './ownLoads.ts';
import { ease, planMove, planOne } from './planByWords.ts';
import { isOnSoreKnee } from './toPreferences.ts';
import { AFTER_BIRTH } from './words/conditions.ts';
import type { Maker, Written } from './words/Maker.ts';
import { hasGear } from './exercises/hasGear.ts';
import { isUnsteady } from './words/isUnsteady.ts';
import { IN_GYM, JUST_STRETCHING } from './words/wishWords.ts';
import { isForPosture, type RequestWords } from './words/readRequestWords.ts';
import { isStraining, nameSore } from './words/readSore.ts';
import { STAY_SEATED } from './words/sayings.table.ts';
import { toKnownWords } from './words/toKnownWords.ts';
import { hasWeights, wantsRelief } from './wantsRelief.ts';

interface Request {
  maker: Maker;
  prompt: string;
  /** The same without what hurts. */
  said: string;
  asked: RequestWords;
  injuries: readonly string[];
  /** What would strain them. */
  strained: readonly Exercise[];
  t: Translate;
}

interface Session {
  title: string;
  lists: readonly Lines[];
  /**
   * Divides the wished duration to give the number of exercises, so a smaller value means more of
   * them.
   */
  minutesEach: number;
  /** Whoever names no equipment goes nowhere for it. */
  isBare?: boolean;
  /** What is meant to move a sore part may strain it a little, but neither weak bones nor a child. */
  isForSore?: boolean;
  /** All of it is done sitting, whatever else these exercises are for. */
  isInChair?: boolean;
}

const [STRETCH_MINUTES, MOVE_MINUTES, GENTLE_MINUTES, DESK_MINUTES] = [2.5, 3, 20, 15];

/** For people who need less than a training: who is stiff, sore, tired, ill or unsteady, and after a birth. */
export function makeGentleSession(request: Request): Written | null {
  const session = findSession(request);
  if (!session) return null;
  const { maker, prompt, asked, injuries, strained, t } = request;
  const { exercises } = maker.sources;
  const { unwanted } = asked;
  const states = injuries.filter((one) => one === 'Pregnancy' || one === 'Osteoporosis');
  const own = readOwnLoads(prompt, maker.person.measurementSystem);
  // An unset choice counts as home. Whoever chose a gym or bodyweight keeps their wishes as they
  // are.
  const isAnywhere = session.isBare && (asked.wishes.gymChoice ?? 'home') === 'home';
  // "2 kg weights" are there, too.
  const customEquipment = own.length > 0 ? ['DUMBBELLS'] : [];
  const wishes = isAnywhere
    ? { ...asked.wishes, gymChoice: 'custom' as const, customEquipment }
    : asked.wishes;
  // A seated session ignores the unwanted list. One for a sore part is checked against pregnancy
  // and osteoporosis instead of the whole strained list, which could otherwise remove the very
  // moves meant to help. Moves that require nothing also pass as chair moves, because every() is
  // true for an empty list.
  const found = findInLines(
    session.lists,
    exercises,
    (one) =>
      (session.isInChair || !unwanted.includes(one)) &&
      !isOnSoreKnee(one, injuries) &&
      (session.isForSore ? !isStraining(states, one.exerciseName) : !strained.includes(one)) &&
      (isOnChair(one) || hasGear(one, wishes)),
  );
  const { durationMinutes = GENTLE_MINUTES } = wishes;
  // Twenty minutes at 3 each is 6.67, so 7 exercises; five minutes of stretches at 2.5 gives 2,
  // raised to 3.
  const chosen = found.slice(0, clamp(Math.round(durationMinutes / session.minutesEach), LEAST, MOST));
  // The clamp can't add exercises, so a strict filter may still leave fewer than three.
  if (chosen.length < LEAST) return null;
  // Twenty minutes over 7 exercises is 2.86, floored to 2 rounds; thirty over 8 is 3.75, held at
  // 3.
  const rounds = clamp(Math.floor(durationMinutes / chosen.length), LEAST_ROUNDS, MOST_ROUNDS);
  const entries = chosen.flatMap(
    (one) => planMove(one, rounds) ?? ease(maker, [planOne(maker, one)], { sets: -1, load: 'light' }),
  );
  // The callback filters the finished entries by exerciseCode, so counts and rounds aren't worked
  // out again for what remains.
  const { workoutData } = fitOwnLoads(
    own,
    { exercises, bodyKg: maker.person.privateMeta?.weightKg, t },
    (tooHeavy) => ({
      workoutData: entries.filter(
        ({ exerciseCode }) => !tooHeavy.some((one) => one.exerciseCode === exerciseCode),
      ),
    }),
  );
  return { workoutTitle: session.title, workoutData };
}

const [LEAST, MOST] = [3, 8];
const [LEAST_ROUNDS, MOST_ROUNDS] = [2, 3];

function findSession(request: Request): Session | null {
  const { maker, prompt, said, asked, injuries, t } = request;
  const text = toKnownWords(said);
  const { split, buckets, wanted, wishes, kind, isAll } = asked;
  // "The doctor says walking is fine"
  const isFree =
    wanted.every(({ exerciseCode }) => exerciseCode === 'WALKING') &&
    !isAll &&
    (!split || split === 'fullBody');
  const isOpen = isFree && buckets.length === 0;
  const isInGym = wishes.gymChoice === 'gym' || text.includes(IN_GYM) || TO_GYM.test(text);
  const hasOwnWeights = wishes.gymChoice !== undefined && hasWeights(wishes);
  // True as well when no part is named.
  const isForCore = buckets.every((part) => part === 'core');
  // Reads the full prompt, because what is said about the birth may be missing from the text
  // without complaints. Missing equipment becomes the string "undefined", which LIFTS doesn't
  // match.
  if (
    AFTER_BIRTH.test(prompt.toLowerCase()) &&
    isFree &&
    isForCore &&
    !LIFTS.test(String(wishes.customEquipment)) &&
    !isInGym
  )
    return { ...AFTER_BIRTH_SESSION, title: t('Gentle core') };
  // Injuries are added to the text for findStretches, so a sore part still gets its own stretches
  // although the text leaves it out.
  if (
    kind === 'mobility' ||
    isAtDesk(text, request) ||
    (isFree && !wishes.goal && text.includes(JUST_STRETCHING))
  )
    return {
      title: t('Stretching'),
      lists: findStretches(`${text}, ${injuries.join(', ').toLowerCase()}`),
      minutesEach: STRETCH_MINUTES,
      isBare: true,
    };
  const isInChair = text.includes(STAY_SEATED);
  // Somebody seated who has weights of their own falls through to the later checks.
  if (
    isOpen &&
    !isInGym &&
    !(isInChair && hasOwnWeights) &&
    isUnsteady(text, wishes, maker.person.privateMeta ?? {})
  )
    return {
      title: isInChair ? t('Easy day') : t('Steady on your feet'),
      lists: [isInChair ? IN_CHAIR : STEADY],
      isInChair,
      minutesEach: MOVE_MINUTES,
      isBare: true,
      isForSore: true,
    };
  const isEasy = EASY_WORDS.test(text) && !hasOwnWeights && !isInGym && !split && !kind;
  // Once a body part or split is named, easy words alone aren't enough: the request must be for
  // posture, too.
  const isForSore = isOpen
    ? wantsRelief(said, injuries, asked, isInGym) || isEasy
    : isEasy && isForPosture(text, asked);
  // One injury with a relief list is enough; those without one add nothing.
  if (isForSore && injuries.some((injury) => RELIEF[injury]))
    return {
      title: t('For {parts}', { parts: nameSore(injuries, t) }),
      lists: injuries.flatMap((injury) => (RELIEF[injury] ? [RELIEF[injury]] : [])),
      minutesEach: MOVE_MINUTES,
      isForSore: true,
    };
  return isOpen && isEasy && !wishes.goal
    ? { title: t('Easy day'), lists: [EASY], minutesEach: MOVE_MINUTES, isBare: true }
    : null;
}

/**
 * Reads MOVE_MINUTES while the module loads, so it must stay below that constant.
 */
const AFTER_BIRTH_SESSION = {
  lists: [AFTER_BIRTH_MOVES],
  minutesEach: MOVE_MINUTES,
  isBare: true,
  isForSore: true,
};
const LIFTS = /DUMBBELL|KETTLEBELL|BARBELL|MACHINE/;
/**
 * "To the gym" counts, while "no gym", "without a gym" and "home gym" don't.
 */
const TO_GYM = /(?<!\b(?:no|not|without|home|hotel|garage)(?: an?| the)? )\bgym\b/;
const EASY_WORDS = /\b(?:tired|gentle|easy|just stretching)\b/;

/** "Neck is killing me, 10 min at my desk": nobody lies down there for what helps best. */
const isAtDesk = (text: string, { injuries, asked }: Request) =>
  injuries.length > 0 &&
  asked.wishes.gymChoice === 'bodyweight' &&
  (asked.wishes.durationMinutes ?? Infinity) <= DESK_MINUTES &&
  text.includes('no floor');

/** Those for the parts that are named. */
function findStretches(text: string): readonly Lines[] {
  // The group keeps the word boundaries around all alternatives a part may hold. Several named
  // parts give several lists, in table order.
  const named = STRETCHES.flatMap(([part, lines]) =>
    new RegExp(`\\b(?:${part})\\b`).test(text) ? [lines] : [],
  );
  return named.length > 0 ? named : [WHOLE_BODY_STRETCHES];
}

/** There is one wherever somebody trains. */
const isOnChair = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).every((forms) => forms.includes('CHAIR'));
