import type { WorkoutWishes } from '@corvanta/shared/src/training/optim/workoutWishes';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import { isSameMovement } from '../exercises/movements.ts';
import type { Heard } from './askFeatures.ts';
import { differ } from './differ.ts';
import { type Demand, isMet } from './listDemands.ts';
import type { Ask, Planned, Session } from './Session.ts';
import type { SessionWords, Suited } from './SessionRequest.ts';
import { needsGear } from './tellKinds.ts';

const [USUAL_AGE, LONG_LIFE] = [35, 50];
/** Nothing comes nearer than the same words. */
const SAME_WORDS = 2;

const [CLOSE, CLOSE_SHARE] = [0.75, 4];

/** What it costs that something must be left out or isn't in it, and that its people had more or less time, pain, equipment, years or practice. */
const COSTS = {
  lost: 0.6,
  missing: 0.8,
  unhelpful: 0.2,
  unfit: 1.5,
  extra: 0.6,
  repeated: 0.4,
  otherTime: 0.15,
  otherPain: 0.25,
  otherGear: 0.4,
  unusedGear: 0.5,
  idleGym: 0.5,
  unnamedGym: 0.5,
  otherWish: 0.3,
  otherAge: 0.25,
  otherLevel: 0.15,
  otherOrder: 0.3,
  tooShort: 0.4,
  toldSets: 0.3,
  notHeavy: 0.4,
  narrower: 0.25,
};

/** Who names no time, and wants nothing gentle, has at least so much. */
const USUAL_MINUTES = 20;
const GENTLE = /^(?:easy|stretch|steady)$/;

const readSets = (text: string) => TOLD_SETS.exec(text)?.[0].replaceAll(/[^\d]/g, ' ') ?? '';

/** More than one of the lifts makes strong then. */
const STRENGTH = /\b(?:strength|powerlifting|fuerza)\b/i;
const FEW_REPS = /\b[3-8] ?[x×] ?[1-6]\b/;
const HEAVY = { reps: 6, lifts: 2 };
/** Whoever has to take care grows strong with less. */
const WITH_CARE =
  /\b(?:slow(?:ly)?|careful(?:ly)?|safe(?:ly)?|gentle|gently|light|despacio|suave|cuidado)\b/i;
const isForStrength = (
  { text, wishes, wanted }: SessionWords,
  { injuries }: Heard,
  level: Ask['person']['experienceLevel'],
) =>
  ((STRENGTH.test(text) && wishes.goal === 'strength') || (wanted.length === 0 && FEW_REPS.test(text))) &&
  !WITH_CARE.test(text) &&
  injuries.length === 0 &&
  level !== 'Beginner';
const isHeavy = ({ moves }: Session) =>
  moves.filter(({ reps }) => reps !== null && reps <= HEAVY.reps).length >= HEAVY.lifts;

/** "Rear delts": whoever says "shoulders" means all of them. */
const NARROW =
  /\b(?:rear|side|front|upper|lower|inner|outer) (?:delts?|shoulders?|chest|pecs?|abs|thighs?|traps?)\b|\b(?:deltoides?|hombros?|pectoral|pecho|abdomen) (?:posterior|lateral|superior|inferior)(?:es)?\b/i;

const readNarrow = (text: string) => NARROW.exec(text)?.[0].toLowerCase() ?? '';

/** "Squats 5x10": whoever says nothing of the kind wants what is usual. */
const TOLD_SETS =
  /\b(?:\d{1,2}|three|four|five|tres|cuatro|cinco) ?(?:x|×|by|por|sets? of|series de) ?(?:\d{1,2}|three|five|eight|ten|tres|cinco|ocho|diez)\b(?! ?(?:kg|kilos?|lbs?|pounds?|min))/i;

/** All that is known of what somebody wants. */
export interface Wish {
  asked: SessionWords;
  heard: Heard;
  person: Ask['person'];
  demands: readonly Demand[];
  /** What does them good, whether or not they know it. */
  helps: readonly Demand[];
  /** What they own and want to use. */
  gear: readonly Demand[];
  isBeside: (one: Planned) => boolean;
}

/** What a coach had to think of besides, who knew of less pain. */
export const listUnthought = ({ ask }: Suited, { helps, heard }: Wish) =>
  heard.injuries.every((one) => ask.injuries.includes(one)) ? [] : helps;

/** How well a session suits, where higher is better. */
export function rateSession(
  one: Suited,
  { asked, heard, person: { age, experienceLevel }, demands, helps, gear, isBeside }: Wish,
) {
  const { likeness, planned, left, session, ask } = one;
  const minutes = minutesFor(one, asked);
  const countUnmet = (all: readonly Demand[]) => all.filter((demand) => !isMet(left, demand)).length;
  const isTimeOpen =
    asked.wishes.durationMinutes === undefined && !heard.wishes.some((one) => GENTLE.test(one));
  const isInOrder = isGrouped(session, asked.wishes.grouping);
  const isSame = ask.ask.text.toLowerCase() === asked.text.toLowerCase();
  const steps = Math.abs(levelOf(experienceLevel) - levelOf(ask.ask.person.experienceLevel));
  return (
    likeness +
    // Who said nearly the same is the best to ask.
    CLOSE_SHARE * Math.max(0, likeness - CLOSE) +
    // "Deadlift day" is another one for whoever begins.
    (isSame && steps === 0 ? SAME_WORDS : 0) -
    COSTS.lost * (1 - left.length / planned.length) -
    COSTS.tooShort * (isTimeOpen ? Math.max(0, Math.log(USUAL_MINUTES / session.minutes)) : 0) -
    COSTS.otherTime * Math.abs(Math.log(minutes / session.minutes)) -
    COSTS.missing * countUnmet(demands) -
    COSTS.unhelpful * countUnmet(helps) -
    COSTS.extra * shareOf(planned, isBeside) -
    COSTS.repeated * shareOf(planned, isRepeated) -
    COSTS.unfit *
      shareOf(planned, ({ exercise, move }) => move.way !== 'seated' && asked.unwanted.includes(exercise)) -
    COSTS.otherOrder * Number(!isInOrder) -
    COSTS.notHeavy * Number(isForStrength(asked, heard, experienceLevel) && !isHeavy(session)) -
    COSTS.narrower * Number(readNarrow(ask.ask.text) !== readNarrow(asked.text)) -
    COSTS.toldSets * Number(TOLD_SETS.test(ask.ask.text) && readSets(ask.ask.text) !== readSets(asked.text)) -
    // Who is stiff stretches as those do whom it hurts.
    COSTS.otherPain * (asked.isForStretching ? 0 : differ(heard.injuries, ask.injuries)) -
    COSTS.otherGear * (hasNothing(heard) && isBare(planned) ? 0 : differ(heard.gear, ask.gear)) -
    COSTS.idleGym * Number(isAtGym(asked, heard) && isBare(planned) && !isForCore(planned)) -
    COSTS.unnamedGym * Number(isLikelyAtHome(asked, heard, age) && !isBare(planned)) -
    (COSTS.unusedGear * countUnmet(gear)) / Math.max(1, gear.length) -
    COSTS.otherWish * differ(heard.wishes, ask.wishes) -
    (COSTS.otherAge * Math.abs((age ?? USUAL_AGE) - (ask.ask.person.age ?? USUAL_AGE))) / LONG_LIFE -
    COSTS.otherLevel * steps
  );
}

const shareOf = (
  planned: readonly Planned[],
  is: (one: Planned, index: number, all: readonly Planned[]) => boolean,
) => planned.filter(is).length / Math.max(1, planned.length);

/** Three kinds of lateral raises are for whoever asks for them. */
const isRepeated = ({ exercise }: Planned, index: number, all: readonly Planned[]) =>
  all.slice(0, index).some((one) => isSameMovement(one.exercise, exercise));

const LEVELS = ['Beginner', 'Intermediate', 'Advanced'];
const levelOf = (level: Ask['person']['experienceLevel']) => LEVELS.indexOf(level ?? 'Intermediate');

/** Whoever has nothing can do all that needs nothing, whatever others had besides. */
const hasNothing = ({ gear }: Heard) => gear.join() === 'bodyweight';
const isBare = (planned: readonly Planned[]) => !planned.some(({ exercise }) => needsGear(exercise));

/** Most who are so old train in their living room, and so do those who want to sweat for a quarter of an hour. Who goes to a gym says so. */
const VERY_OLD = 70;
const LITTLE_TIME = 20;
export const isLikelyAtHome = ({ wishes }: SessionWords, heard: Heard, age: number | null | undefined) =>
  wishes.gymChoice === undefined &&
  !heard.wishes.includes('gym') &&
  ((age ?? 0) >= VERY_OLD ||
    heard.wishes.includes('quiet') ||
    heard.wishes.includes('seated') ||
    (heard.wishes.includes('sweat') && (heard.minutes ?? Infinity) <= LITTLE_TIME));

/** Whoever goes to a gym does there what can't be done at home. */
export const isAtGym = ({ wishes, isForStretching }: SessionWords, heard: Heard) =>
  !isForStretching &&
  wishes.grouping !== 'circuits' &&
  heard.gear.length === 0 &&
  (wishes.gymChoice !== undefined || heard.wishes.includes('gym'));
const isForCore = (planned: readonly Planned[]) =>
  planned.every(({ exercise }) => mainBucketOf(exercise) === 'core');

/** "In supersets", "a circuit" */
function isGrouped({ rounds, moves }: Session, wanted: WorkoutWishes['grouping'] | undefined): boolean {
  if (wanted === 'circuits') return rounds !== null;
  return wanted !== 'supersets' || moves.some(({ isPaired }) => isPaired);
}

/** What the coach made of "5 minutes on the bike, then back" is right for others who say so, too. */
export const minutesFor = ({ session, ask }: Suited, { wishes }: SessionWords) =>
  wishes.durationMinutes === undefined || wishes.durationMinutes === ask.minutes
    ? session.minutes
    : wishes.durationMinutes;
