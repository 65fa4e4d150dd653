import { NERVE, SERIOUS } from './care.table.ts';
import type { Day, Planner } from './Day.ts';
import { DAYS, type Movement, MOVEMENTS } from './movements.table.ts';
import {
  BEFORE_RECORD,
  BESIDE,
  BESIDE_THEM,
  COUNTED,
  HEAVY_DAYS,
  LIFTS,
  type Lift,
  OF_LEGS,
  SKILLS,
  SORE_SKILL,
} from './strength.table.ts';
import { spareLifts } from './spareLifts.ts';
import type { Facts } from './tellFacts.ts';
import { isFelt, isStraining } from '../exercises/bears.ts';
import { findMeaning } from '../words/findMeanings.ts';
import { PULL_UPS } from '../words/firsts.table.ts';
import { WAVE } from '../words/withWave.ts';

/** A bad night leaves less strength, and nobody minds to be done sooner. */
const TIRED =
  /\bslept (?:badly|poorly|like(?! a (?:baby|log|rock)\b)|terribl\w*|[1-5] h)|\b(?:bad|no) sleep\b|\bdorm[ií] (?:mal|poco)\b/i;
const LESS = 0.85;
/** "Leg day 5x5" is a heavy one. */
const MOST_HEAVY_REPS = 6;
const USUAL_MINUTES = { lifts: 60, counted: 40, skills: 40 };
/** Of one lift, and of each of two or three */
const SETS = [5, 4, 3];
/** Throws have few repetitions. */
const SETS_OF_THROWS = [8, 5];
const SETS_OF_WAVE = 3;
const SETS_BESIDE = 3;
const [LATE_AGE, VERY_LATE_AGE] = [60, 70];
const LITTLE_TIME = 25;
/** Two lifts leave room for others only with fewer sets. */
const SHORT = 45;

/** "Squat day", "bench is stuck", "heavy pull day", "I can do 4 pull-ups and want 10" */
export const planForStrength: Planner = (facts) =>
  isBeyond(facts) ? null : (planSkill(facts) ?? planCounted(facts) ?? planLifts(facts));

/** Percentages, a race and whatever else needs another plan */
const OTHERS =
  /\b(?:tomorrow|race|marathon|match|game|season|deload|emom|amrap|metcon|wod|circuits?|cross ?fit(?! (?:box|gym)\b)|conditioning|hiit|explosive)\b/i;

const isBeyond = ({ asked, conditions, wishes, text, age, isAdvanced, injuries }: Facts) =>
  // A back that has healed bears what they name.
  !conditions.every(
    (one) => one === 'disc' && asked.wanted.some(({ exerciseCode }) => exerciseCode === 'TRAP.BAR.DEADLIFT'),
  ) ||
  age >= (isAdvanced ? VERY_LATE_AGE : LATE_AGE) ||
  wishes.some((one) => /^(?:stretch|play|seated)$/.test(one)) ||
  // "Getting back to squats slowly"
  (wishes.includes('easy') &&
    !(injuries.length > 0 && asked.wanted.some(({ exerciseName }) => findLift(exerciseName)))) ||
  asked.isAll ||
  (asked.focus !== null && !isForGlutes(asked) && !isForSoreThighs(asked, injuries)) ||
  asked.wishes.cardio === true ||
  asked.isForStretching ||
  asked.wishes.grouping !== undefined ||
  [NERVE, SERIOUS, OTHERS].some((words) => words.test(text));

const GLUTES = 'GLUTES_AND_HIPS';
const isForGlutes = ({ focus, muscleGroups }: Facts['asked']) =>
  (focus ?? { muscleGroups }).muscleGroups.join() === GLUTES;

/** Strong thighs are what helps a knee most. */
const isForSoreThighs = ({ focus }: Facts['asked'], injuries: readonly string[]) =>
  focus?.muscleGroups.join() === 'QUADS' && injuries.join() === 'Knee pain';

/** A sore knee is no reason to press less. */
const isBorne = ({ injuries }: Facts, movement: Movement) => {
  const name = toNames(movement)[0] ?? '';
  return !isStraining(injuries, name) && !isFelt(injuries, name);
};
const toNames = (movement: Movement) =>
  MOVEMENTS[movement].split(', ').map((one) => one.replace(/ \d+$/, ''));

/** "Did handstands yesterday", "no handstands or pistols" */
const NOT_TODAY =
  /[^.,;]*\b(?:yesterday|ayer)\b[^.,;]*|\b(?:no|without|skip|avoid|sin) [\w-]+(?: or [\w-]+)*/gi;
/** Whoever pushed yesterday has these left. */
const OF_PULLS = ['barRow', 'legRaise', 'chinUp'] as const;

const OF_ARM = /^(?:Shoulder|Elbow|Wrist|Hand)/;

function planSkill({ asked, injuries, isNew, isAdvanced, text }: Facts): Day | null {
  const today = text.replace(NOT_TODAY, '');
  const [skill, ...further] = SKILLS.filter(([words]) => words.test(today));
  if (!skill || isNew || !injuries.every((one) => OF_ARM.test(one))) return null;
  const [, learns, [code, practises] = []] = skill;
  const minutes = asked.wishes.durationMinutes ?? USUAL_MINUTES.skills;
  if (injuries.length > 0) {
    return {
      ...toDay(SORE_SKILL, minutes),
      light: SORE_SKILL,
      least: 1,
      isThoughtOut: true,
      isWithoutGear: true,
    };
  }
  const [first, ...rest] =
    practises && isAdvanced && asked.wanted.some(({ exerciseCode }) => exerciseCode === code)
      ? practises
      : learns;
  const movements = [
    ...new Set([first, ...further.map(([, [also]]) => also), ...rest].flatMap((one) => one ?? [])),
  ];
  // Nobody gets over the bar after pull-ups.
  const isOverBar = movements.some((one) => /^skill(?:MuscleUp|HighPull)$/.test(one));
  const pulls = asked.wanted.some(({ exerciseName }) => findLift(exerciseName) === 'liftPull');
  const lifts = pulls && !isOverBar ? (['liftPull'] as const) : [];
  return {
    ...toDay([...lifts, ...movements, ...(lifts.length > 0 ? OF_PULLS : [])], minutes),
    isThoughtOut: true,
    heavy: { lifts: 1 + lifts.length, sets: SETS[lifts.length] ?? SETS_BESIDE },
  };
}

const RECORD = /\b(?:pr|pb|record|max(?:ing)? (?:out|attempt|test))\b/i;

function planCounted(facts: Facts): Day | null {
  const { asked, named, isNew, isGym, hasLoad, text } = facts;
  for (const { begins, codes, parts, first, more } of COUNTED) {
    const isFirst = asked.wanted.length === 0 && begins.test(asked.said);
    const isMore = asked.wanted.length === 1 && asked.wanted.every((one) => codes.test(one.exerciseCode));
    if ((isFirst || (isMore && !isNew)) && parts.test(named.join()) && isBorne(facts, more[0])) {
      const minutes = asked.wishes.durationMinutes ?? USUAL_MINUTES.counted;
      const movements = isFirst ? first : RECORD.test(text) ? BEFORE_RECORD : more;
      if (begins !== PULL_UPS.words) return { ...toDay(movements, minutes), hasLoad };
      // In little time, nothing else gets any.
      return { ...toDay(movements.slice(0, minutes <= LITTLE_TIME ? 3 : undefined), minutes), isGym };
    }
  }
  return null;
}

const SQUATTED = /\bsquat\w*\b/i;
const findLift = (name: string) => LIFTS.find((lift) => toNames(lift).includes(name));
const findBeside = (code: string) => BESIDE_THEM.find(([codes]) => codes.test(code))?.[1];
/** "With rack, bench and dumbbells" */
const IS_FURNITURE = /\b(?:rack|barbell|plates|dumb?bells|bar)(?:,| and|,? an?)? bench\b/i;
const CLOSE_GRIP = /\bclose[- ]?grip\b/i;
const HEAVY_ROWS = /\bheavy (?:barbell |bent[- ]over )?rows?\b/i;
const IS_HEAVY = /(?<!\b(?:no|not|nothing|too|anything|so) )\bheavy\b(?! legs)/i;
/** "My legs feel heavy", "heavy squats yesterday" */
const NOT_HEAVY = /\b(?:feel\w*|felt|legs are) (?:\w+ )?heavy\b|\bheavy\b[^.,;]*\b(?:yesterday|ayer)\b/i;
const NAMES_CALVES = /\bcalves\b/i;
/** "Press day", "heavy pulls" */
const DAYS_CALLED = [
  [/(?<!bench )\bpress day\b/i, 'shoulders'],
  [/\bheavy pulls\b/i, 'pull'],
] as const;
const TRIPLE = /\bheavy triples?\b/i;
const TIGHT = /\b(shoulders|back|chest) (?:(?:is|are|feels?|a|bit|little|too|so) )*(?:tight|stiff|tired)\b/i;
const NAMES_PULLS = /\bpulls\b/i;

function planLifts(facts: Facts): Day | null {
  const { asked, heard, named, wishes, isNew, isGym, hasLoad, text, injuries } = facts;
  if (isNew) return null;
  const minutes = (TIRED.test(text) ? LESS : 1) * (asked.wishes.durationMinutes ?? USUAL_MINUTES.lifts);
  const isGlutes = isForGlutes(asked) && (asked.focus !== null || named.length === 0);
  const isHard = !NOT_HEAVY.test(text) && (wishes.includes('heavy') || IS_HEAVY.test(text));
  const hasBar = isGym || heard.gear.includes('BARBELL');
  if (isGlutes && !isHard)
    return hasLoad
      ? { ...toDay([...DAYS.GLUTES_AND_HIPS, 'legCurl'], minutes), isGym: hasBar, isThoughtOut: true }
      : null;
  const isThighs = isForSoreThighs(asked, injuries);
  const part = isThighs ? 'QUADS' : isGlutes ? GLUTES : callDay(facts);
  const [, usual = [], besideThese = []] = HEAVY_DAYS.find(([one]) => one === part) ?? [];
  const wanted = asked.wanted.filter(
    ({ exerciseCode }, _, all) =>
      all.length === 1 || exerciseCode !== 'BARBELL.BENCH.PRESS' || !IS_FURNITURE.test(text),
  );
  const [told = 0, reps = TRIPLE.test(text) ? 3 : 0] = (asked.scheme?.match(/\d+/g) ?? []).map(Number);
  const isHeavy = isHard || (reps > 0 && reps <= MOST_HEAVY_REPS);
  // With a bar alone, a sore shoulder presses from the floor.
  const isOnBar =
    injuries.join() === 'Shoulder pain' &&
    heard.gear.includes('BARBELL') &&
    !heard.gear.includes('DUMBBELLS');
  const liftOf = ({ exerciseName }: (typeof wanted)[number]) =>
    findLift(injuries.length > 0 ? exerciseName.replace(/^Dumbbell (?=Bench)/, 'Barbell ') : exerciseName);
  const namesNone = injuries.length > 0 ? !wanted.some(liftOf) : wanted.length === 0;
  const isOpen = namesNone && (isGlutes || isHeavy || isThighs || isOnBar);
  // Nobody pulls heavy from the floor the day after squats, or with a sore back.
  const usualToday: readonly Lift[] = HEAVY_ROWS.test(text)
    ? ['liftRow']
    : usual[0] === 'liftDead' && (SQUATTED.test(text) || !isBorne(facts, 'liftDead'))
      ? ['liftPull' as const]
      : // Nor does anybody carry a bar on a sore shoulder, unless they name it.
        usual[0] === 'liftSquat' && injuries.includes('Shoulder pain')
        ? ['liftDead', ...usual.slice(1)]
        : usual;
  const hasWeights = isGym || heard.gear.some((one) => /BARBELL|DUMBBELL/.test(one));
  const isClose = CLOSE_GRIP.test(text);
  const known = isOpen
    ? usualToday
    : [...new Set(wanted.flatMap((one) => liftOf(one) ?? []))].map((one) =>
        one === 'liftBench' && isClose ? 'liftCloseBench' : one,
      );
  const [first] = known;
  // "Squats and Romanian deadlifts": what is no such lift comes right after them.
  const others = wanted.filter((one) => !liftOf(one));
  const further = others.flatMap(({ exerciseCode }) => findBeside(exerciseCode) ?? []);
  const spared = spareLifts(facts, known);
  if (!first || !spared || further.length < others.length) return null;
  const isThrown = /^lift(?:Snatch|Clean)$/.test(first);
  const isWave = WAVE.test(text);
  const sets = wishes.includes('easy')
    ? SETS_BESIDE
    : isWave
      ? SETS_OF_WAVE
      : told ||
        (isThrown ? SETS_OF_THROWS : SETS)[known.length - (minutes <= SHORT && known.length === 2 ? 0 : 1)];
  if (!sets) return null;
  const ofLegs = known.filter((one) => OF_LEGS.test(one)).length;
  const isForAll = asked.split === 'fullBody' || (ofLegs > 0 && ofLegs < known.length);
  const isDay = besideThese.length > 0 && (isOpen || part !== 'whole' || isForAll);
  const isBenchDay =
    (part === 'chest' && wanted.length > 0) || (part === 'shoulders' && named.join() === 'whole');
  const beside = isThrown ? BESIDE[first] : isDay && !isBenchDay ? besideThese : mix(known);
  const movements = new Set<Movement>([
    ...spared.lifts,
    ...further,
    ...(ofLegs > 0 && NAMES_CALVES.test(text) ? (['calves'] as const) : []),
    ...(heard.gear.includes('SLED') ? (['sled'] as const) : []),
    ...beside.slice(0, 2),
    ...spared.care.slice(0, 1),
    ...(part.includes('core') ? (['hold', 'crunch'] as const) : []),
    ...beside.slice(2),
    ...spared.care,
  ]);
  for (const one of spared.without) movements.delete(one);
  // Whoever names pulls has told all that they want, and after heavy deadlifts the back has enough.
  if (isThrown && NAMES_PULLS.test(text)) movements.add('cleanPull').delete('frontSquat');
  if (known.includes('liftSquat') && !spared.lifts.includes('frontSquat')) movements.delete('frontSquat');
  if (known.includes('liftDead') && part !== 'HAMSTRINGS' && !further.includes('hinge'))
    movements.delete('hinge');
  const isSore = spared.care.length > 0;
  return {
    ...toDay(spared.instead ?? [...movements], minutes),
    // Whoever has a rack at home has a gym.
    isGym: hasWeights,
    ...(isSore && { least: 1, isWithoutGear: true, light: spared.care }),
    isThoughtOut:
      isSore ||
      isBenchDay ||
      isClose ||
      isGlutes ||
      wanted.length < asked.wanted.length ||
      /^(?:whole|core|back|HAMSTRINGS|)$/.test(part),
    heavy: { lifts: spared.lifts.length, sets, ...(reps > 0 && !isWave && { reps }) },
  };
}

/** The day as `HEAVY_DAYS` calls it. */
function callDay({ asked, named, text, injuries }: Facts): string {
  const called = named.join();
  // "My hip pinches when I squat" asks for no other muscles.
  if (called === GLUTES && injuries.some((one) => /^(?:Hip|Groin)/.test(one))) return 'legs';
  if (asked.wanted.length === 0) return (called === 'whole' && findMeaning(text, DAYS_CALLED)) || called;
  // Nor do shoulders that are too tight for the bar.
  return TIGHT.exec(text)?.[1]?.toLowerCase() === called ? 'whole' : called;
}

/** What helps each of them takes turns. */
const mix = (lifts: readonly Lift[]): readonly Movement[] =>
  [0, 1, 2, 3, 4, 5, 6, 7].flatMap((at) => lifts.flatMap((lift) => BESIDE[lift][at] ?? []));

const toDay = (movements: readonly Movement[], minutes: number): Day => ({
  parts: [movements],
  least: 2,
  isGym: false,
  hasLoad: true,
  ride: null,
  rideShare: 0,
  coolsDown: false,
  minutes,
});
