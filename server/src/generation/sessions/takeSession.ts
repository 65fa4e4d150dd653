import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { LEAST_EXPERIENCE } from '@corvanta/shared/src/optim/leastExperience.table';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { hasGear } from '../exercises/hasGear.ts';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { findStrained } from '../toPreferences.ts';
import type { Maker } from '../words/Maker.ts';
import type { RequestWords } from '../words/readRequestWords.ts';
import { isUnwantedName } from '../words/refusals.ts';
import type { Heard } from './askFeatures.ts';
import type { Near } from './findSessions.ts';
import { fitTime } from './fitTime.ts';
import type { KnownAsk } from './learnSessions.ts';
import type { Ask, Planned, Session } from './Session.ts';
import { isStretch } from './tellKinds.ts';
import { IN_PLACE_OF_WEIGHTS } from './ways.table.ts';

export interface SessionRequest {
  maker: Maker;
  heard: Heard;
  /** What those got who asked for much the same. */
  nearest: readonly Near[];
  /** What somebody wrote, in their language. */
  text: string;
  asked: RequestWords;
  injuries: readonly string[];
  /** "20 minutes on the bike": another machine won't do. */
  machines: readonly Exercise[];
}

type SessionWords = RequestWords & { text: string; isForStretching: boolean };

const [USUAL_AGE, LONG_LIFE] = [35, 50];
/** Nothing comes nearer than the same words. */
const SAME_WORDS = 2;

/** A session, and which of its exercises suit the person who asks. */
interface Suited extends Near {
  planned: readonly Planned[];
  suits: (one: Planned) => boolean;
}

/** What it costs that something must be left out or isn't in it, and that its people had more or less time, pain, equipment, years or practice. */
const COSTS = {
  lost: 0.6,
  missing: 0.5,
  otherTime: 0.15,
  otherPain: 0.25,
  otherGear: 0.4,
  unusedGear: 0.5,
  otherWish: 0.3,
  otherAge: 0.25,
  otherLevel: 0.15,
  otherOrder: 0.3,
};

/** So many of the nearest are looked at, and all where none of these suits. */
const LOOKED_AT = 60;

/** What a coach wrote for somebody who asked for much the same, as far as it suits this person. */
export function takeSession(request: SessionRequest, tooHeavy: readonly Exercise[]) {
  const { maker, text, heard, nearest } = request;
  const { exercises } = maker.sources;
  const byName = new Map(exercises.map((one) => [one.exerciseName, one]));
  const asked = { ...request.asked, text, isForStretching: heard.wishes.includes('stretch') };
  const createCheck = prepareChecks(request, heard, tooHeavy);
  const person = maker.person.privateMeta ?? {};
  const toSuited = (near: Near): Suited => {
    const planned = near.session.moves.flatMap((move) => {
      const exercise = byName.get(isTooSoon(maker, near, move.name) ? EASIER_PUSH_UP : move.name);
      return exercise ? { exercise, move } : [];
    });
    return { ...near, planned: onMachine(planned, request.machines), suits: createCheck(near) };
  };
  const choose = (suited: readonly Suited[]) =>
    orderUsual(suited.map((one) => ({ one, rating: rate(one, asked, heard, person) }))).reduce<Fitted | null>(
      (found, one) => (found && isWhole(found) ? found : better(found, fit(one, suited, asked))),
      null,
    );
  const suited = nearest.slice(0, LOOKED_AT).map(toSuited);
  const near = choose(suited);
  const best = near && isWhole(near) ? near : choose(nearest.map(toSuited));
  if (!best) return null;
  // "I've got a rower" is where the session is done, and what it is like is for its coach to say.
  const isRide = best.left.some(({ exercise }) => isForEndurance(exercise));
  const aims = asked.wanted
    .filter((one) => !tooHeavy.includes(one) && !(isRide && isForEndurance(one)))
    .map((one) => planAim(one, suited));
  // Whoever lists three exercises wants these.
  const isListed = aims.length > 0 && !asked.hasMore && (asked.isAll || (aims.length > 2 && !asked.split));
  if (isListed) return { near: best, rounds: best.session.rounds, moves: aims };
  const all = withAims(best.left, aims);
  return { near: best, ...fitTime(best.session, all, minutesFor(best.session, best.ask, asked)) };
}

/** So much of a session has to be left for it to be one. */
const WHOLE_SHARE = 0.7;
/** So many of the best are compared. */
const COMPARED = 20;
/** How much more the best of them count. */
const SHARPNESS = 8;
/** How much it counts to be like them. */
const USUAL_SHARE = 2;

interface Fitted extends Suited {
  /** What suits the person, and others for what doesn't. */
  left: readonly Planned[];
}

const fit = (session: Suited, all: readonly Suited[], asked: SessionWords): Fitted => ({
  ...session,
  left: session.planned.reduce<Planned[]>((done, one) => {
    const taken = session.suits(one) ? one : findOther(one, all, [...done, ...session.planned], asked);
    return taken ? [...done, taken] : done;
  }, []),
});

const shareLeft = ({ left, planned }: Fitted) => left.length / Math.max(1, planned.length);
const isWhole = (one: Fitted) => shareLeft(one) >= WHOLE_SHARE;
const better = (one: Fitted | null, other: Fitted) =>
  one && shareLeft(one) >= shareLeft(other) ? one : other;

/** First those that have much in common with the others: what one coach alone has thought of is right less often. */
function orderUsual(rated: readonly { one: Suited; rating: number }[]): Suited[] {
  const sorted = rated.toSorted((one, other) => other.rating - one.rating);
  const best = sorted.slice(0, COMPARED);
  const shares = best.map(({ rating }) => Math.exp(SHARPNESS * rating));
  const all = shares.reduce((sum, one) => sum + one, 0);
  const total = ({ one, rating }: (typeof best)[number]) =>
    rating +
    (USUAL_SHARE *
      best.reduce(
        (sum, other, place) =>
          sum + (shares[place] ?? 0) * isAlike(one.session.kinds, other.one.session.kinds),
        0,
      )) /
      all;
  return [...best.toSorted((one, other) => total(other) - total(one)), ...sorted.slice(COMPARED)].map(
    ({ one }) => one,
  );
}

const isAlike = (ones: readonly string[], others: readonly string[]) =>
  (2 * ones.filter((one) => others.includes(one)).length) / (ones.length + others.length);

const EASIER_PUSH_UP = 'Incline Push-Up';

/** What was planned for somebody who trains. Hardly anybody begins with sets of push-ups. */
const isTooSoon = ({ person }: Maker, { ask }: Near, name: string) =>
  name === 'Push-Up' &&
  person.privateMeta?.experienceLevel === 'Beginner' &&
  ask.ask.person.experienceLevel !== 'Beginner';

/** Where nobody has planned it before. */
const USUAL_MOVE = { sets: 4, reps: 8, seconds: null, restSeconds: null, isPaired: false, way: null };

/** An exercise that was asked for, as others do it. */
const planAim = (exercise: Exercise, sessions: readonly Suited[]): Planned =>
  sessions
    .flatMap(({ planned }) => planned)
    .find((one) => one.exercise === exercise && !one.move.isPaired) ?? {
    exercise,
    move: { name: exercise.exerciseName, ...USUAL_MOVE },
  };

/** What was asked for leads, in place of others for the same muscle. */
function withAims(planned: readonly Planned[], aims: readonly Planned[]): readonly Planned[] {
  const first = planned.slice(0, aims.length).map(({ exercise }) => exercise);
  if (aims.every(({ exercise }) => first.includes(exercise))) return planned;
  const missing = aims.filter((aim) => planned.every(({ exercise }) => exercise !== aim.exercise));
  const beside = planned.filter(({ exercise }) => aims.every((aim) => aim.exercise !== exercise));
  const left = missing.reduce<readonly Planned[]>((rest, aim) => {
    const same = rest.findIndex(({ exercise }) => mainGroupOf(exercise) === mainGroupOf(aim.exercise));
    return same < 0 ? rest : rest.toSpliced(same, 1);
  }, beside);
  return [
    ...aims,
    ...left.map((one, index) => (index === 0 ? { ...one, move: { ...one.move, isPaired: false } } : one)),
  ];
}

/** On the machine that somebody names, and on no other. */
function onMachine(planned: readonly Planned[], machines: readonly Exercise[]): readonly Planned[] {
  const [machine] = machines;
  if (!machine) return planned;
  const isNamed = ({ exerciseEquipment }: Exercise) =>
    machines.some(
      (one) =>
        JSON.stringify(exerciseEquipment?.required) === JSON.stringify(one.exerciseEquipment?.required),
    );
  return planned.map((one) =>
    isForEndurance(one.exercise) && !isNamed(one.exercise) ? { ...one, exercise: machine } : one,
  );
}

export const isForEndurance = ({ exerciseTags, exerciseMeasurements }: Exercise) =>
  exerciseTags?.includes('CARDIO') === true && exerciseMeasurements?.includes('DISTANCE') === true;

function rate(
  { likeness, planned, suits, session, ask }: Suited,
  asked: SessionWords,
  heard: Heard,
  { age, experienceLevel }: Ask['person'],
) {
  const minutes = minutesFor(session, ask, asked);
  const isInOrder = isGrouped(session, asked.wishes.grouping);
  const lost = 1 - planned.filter(suits).length / Math.max(1, planned.length);
  const isSame = ask.ask.text.toLowerCase() === asked.text.toLowerCase();
  const steps = Math.abs(levelOf(experienceLevel) - levelOf(ask.ask.person.experienceLevel));
  return (
    likeness +
    // "Deadlift day" is another one for whoever begins.
    (isSame && steps === 0 ? SAME_WORDS : 0) -
    COSTS.lost * lost -
    COSTS.otherTime * Math.abs(Math.log(minutes / session.minutes)) -
    COSTS.missing * countMissing(planned, asked) -
    COSTS.otherOrder * Number(!isInOrder) -
    COSTS.otherPain * differ(heard.injuries, ask.injuries) -
    COSTS.otherGear * differ(heard.gear, ask.gear) -
    COSTS.unusedGear * shareUnused(planned.filter(suits), heard.gear) -
    COSTS.otherWish * differ(heard.wishes, ask.wishes) -
    (COSTS.otherAge * Math.abs((age ?? USUAL_AGE) - (ask.ask.person.age ?? USUAL_AGE))) / LONG_LIFE -
    COSTS.otherLevel * steps
  );
}

const LEVELS = ['Beginner', 'Intermediate', 'Advanced'];
const levelOf = (level: Ask['person']['experienceLevel']) => LEVELS.indexOf(level ?? 'Intermediate');

/** What is lifted or pulled. Mats and benches are only there to help. */
const LIFTED =
  /^(?:DUMBBELLS|KETTLEBELLS|BARBELL|RESISTANCE_BANDS|EZ_CURL_BAR|TRAP_BAR|PULL_UP_BAR|SMITH_MACHINE|SUSPENSION_TRAINER)$/;

/** Whoever names an EZ bar beside the dumbbells wants to use both. */
function shareUnused(planned: readonly Planned[], gear: readonly string[]): number {
  const named = gear.filter((one) => LIFTED.test(one));
  const used = new Set(
    planned.flatMap(({ exercise }) => (exercise.exerciseEquipment?.required ?? []).map(([usual]) => usual)),
  );
  return named.filter((one) => !used.has(one)).length / Math.max(1, named.length);
}

/** "In supersets", "a circuit" */
function isGrouped({ rounds, moves }: Session, wanted: WorkoutWishes['grouping'] | undefined): boolean {
  if (wanted === 'circuits') return rounds !== null;
  return wanted !== 'supersets' || moves.some(({ isPaired }) => isPaired);
}

/** What the coach made of "5 minutes on the bike, then back" is right for others who say so, too. */
const minutesFor = (session: Session, ask: KnownAsk, { wishes }: SessionWords) =>
  wishes.durationMinutes === undefined || wishes.durationMinutes === ask.minutes
    ? session.minutes
    : wishes.durationMinutes;

/** From 0 for the same to 1 for nothing in common. */
function differ(ones: readonly string[], others: readonly string[]): number {
  const all = new Set([...ones, ...others]).size;
  return all === 0 ? 0 : 1 - ones.filter((one) => others.includes(one)).length / all;
}

/** So much of the session those parts have to be that somebody names. */
const NAMED_SHARE = 0.5;

type IsForPart = (exercise: Exercise) => boolean;

/** "Shoulders and calves" are these two, and not all of the legs. */
function listParts({ buckets, muscleGroups, isForStretching }: SessionWords): IsForPart[] {
  // "Legs are sore, stretch me" is for these before all.
  if (isForStretching) return [];
  const inGroups = muscleGroups.map(bucketOf);
  return [
    ...muscleGroups.map(
      (group): IsForPart =>
        (one) =>
          mainGroupOf(one) === group,
    ),
    ...buckets
      .filter((part) => !inGroups.includes(part))
      .map(
        (part): IsForPart =>
          (one) =>
            mainBucketOf(one) === part,
      ),
  ];
}

function isTrained(planned: readonly Planned[], isForPart: IsForPart, parts: readonly IsForPart[]): boolean {
  const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);
  return (
    countSets(planned.filter(({ exercise }) => isForPart(exercise))) >
    (NAMED_SHARE * countSets(planned)) / parts.length
  );
}

/** The exercises and the parts of the body that were named, and aren't trained. */
function countMissing(planned: readonly Planned[], asked: SessionWords): number {
  const first = planned.slice(0, asked.wanted.length); // what is named leads
  const parts = listParts(asked);
  const further = planned.filter(({ exercise }) => !asked.wanted.includes(exercise));
  return (
    asked.wanted.filter((one) => first.every(({ exercise }) => exercise !== one)).length +
    parts.filter((part) => !isTrained(planned, part, parts) && !isTrained(further, part, parts)).length
  );
}

/** Whoever has a barbell says so if there is a bench to press it on. */
const needsBench = ({ exerciseEquipment }: Exercise, { customEquipment = [] }: RequestWords['wishes']) =>
  customEquipment.includes('BARBELL') &&
  !customEquipment.some((one) => one.endsWith('_BENCH')) &&
  exerciseEquipment?.required?.flat().includes('BARBELL') === true &&
  exerciseEquipment.required.flat().some((one) => one.endsWith('_BENCH'));

const WEIGHTS = /DUMBBELLS|KETTLEBELLS|BARBELL/;
/** Where a mistake would be the worst. */
const ALWAYS_CHECKED = /^(?:Pregnancy|Osteoporosis)$/;

/** "With care" is right for much, and never for these. */
const NEVER_WITH: Readonly<Record<string, RegExp>> = {
  'Knee pain': /split squat|lunge|jump|spanish|sissy|pistol|burpee/i,
  'Shoulder pain': /upright row|overhead press|shoulder press/i,
  'Elbow pain': /skull crusher|hammer curl|reverse curl|chin-up|pull-up/i,
  'Hamstring strain': /leg curl|deadlift|good morning/i,
  'Calf strain': /calf raise|jump/i,
  'Ankle pain': /calf raise|jump|tree pose|single-leg (?:deadlift|romanian)/i,
  'Foot pain': /calf raise|jump/i,
};
/** Whoever wants to mend it trains just there. */
const MENDS = /\b(?:rehab\w*|strengthen\w*|stronger|fortalecer|recuperar)\b/i;

/** What the coach knew of needs no second look: only what hurts besides, and other equipment. */
function prepareChecks(
  { maker, asked, injuries, text }: SessionRequest,
  heard: Heard,
  tooHeavy: readonly Exercise[],
) {
  const { exercises } = maker.sources;
  const isNew = maker.person.privateMeta?.experienceLevel === 'Beginner';
  const isToMend = MENDS.test(text);
  // Nobody fills a backpack who has a kettlebell.
  const hasWeights =
    asked.wishes.gymChoice === 'gym' || WEIGHTS.test(asked.wishes.customEquipment?.join() ?? '');
  return ({ ask }: Near) => {
    const further = injuries.filter((one) => !ask.injuries.includes(one) || ALWAYS_CHECKED.test(one));
    const strained = new Set(
      further.length > 0 ? findStrained(exercises, further, asked.wanted, asked.wishes) : [],
    );
    const hasSameGear = heard.gear.length > 0 && differ(ask.gear, heard.gear) === 0;
    return ({ exercise, move }: Planned) =>
      !strained.has(exercise) &&
      (isToMend ||
        asked.wanted.includes(exercise) ||
        !injuries.some((one) => NEVER_WITH[one]?.test(exercise.exerciseName))) &&
      !tooHeavy.includes(exercise) &&
      (isStretch(exercise) || !asked.refused.includes(exercise)) &&
      !isUnwantedName(exercise.exerciseName, asked.unwantedNames) &&
      ((IN_PLACE_OF_WEIGHTS.test(move.way ?? '') && !hasWeights) ||
        (hasSameGear && !needsBench(exercise, asked.wishes)) ||
        hasGear(exercise, asked.wishes)) &&
      (!isNew ||
        ask.ask.person.experienceLevel === 'Beginner' ||
        !LEAST_EXPERIENCE.has(exercise.exerciseCode));
  };
}

/** Both are for whatever is pushed away. */
const PRESSES = /^(?:chest|shoulders)$/;

/** In its place comes what others with much the same wish do for the same muscle. */
function findOther(
  { exercise, move }: Planned,
  sessions: readonly Suited[],
  taken: readonly Planned[],
  { muscleGroups, buckets, split }: SessionWords,
) {
  const others = sessions.flatMap(({ planned, suits }) =>
    planned.filter((one) => suits(one) && !IN_PLACE_OF_WEIGHTS.test(one.move.way ?? '')),
  );
  const inGroups: readonly string[] = muscleGroups.map(bucketOf).flatMap((one) => one ?? []);
  const open = others.filter((one) => !taken.some((other) => other.exercise === one.exercise));
  const other =
    open.find((one) => mainGroupOf(one.exercise) === mainGroupOf(exercise)) ??
    open.find(
      (one) =>
        mainBucketOf(one.exercise) === mainBucketOf(exercise) &&
        // "Back and biceps" want nothing for the triceps.
        (!inGroups.includes(mainBucketOf(one.exercise) ?? '') ||
          muscleGroups.includes(mainGroupOf(one.exercise) ?? '')),
    ) ??
    // Where all of the body is trained, push-ups do for a press that is too heavy.
    (buckets.length === 0 && !split && PRESSES.test(mainBucketOf(exercise) ?? '')
      ? open.find((one) => PRESSES.test(mainBucketOf(one.exercise) ?? ''))
      : undefined);
  if (!other) return null;
  const isAlike = Boolean(other.move.reps) === Boolean(move.reps);
  return {
    ...other,
    move: { ...(isAlike ? move : other.move), isPaired: move.isPaired, way: other.move.way },
  };
}
