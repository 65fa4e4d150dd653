import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { UNSUPPORTED } from '@corvanta/shared/src/optim/strains.table';
import { LEAST_EXPERIENCE } from '@corvanta/shared/src/optim/leastExperience.table';
import { hasGear, hasOneOf } from '../exercises/hasGear.ts';
import { isAtMachines } from '../exercises/isAtMachines.ts';
import { isOnFloor } from '../exercises/isOnFloor.ts';
import { SORE_PARTS } from '../soreParts.table.ts';
import { isDoubtful } from '../tellCare.ts';
import { findStrained, isOneArmed } from '../toPreferences.ts';
import type { RequestWords } from '../words/readRequestWords.ts';
import { isStraining } from '../words/readSore.ts';
import { isUnwantedName, LOUD_NAMES } from '../words/refusals.ts';
import { JUST_HURT, TORN } from '../words/sore.table.ts';
import { OUTSIDE, takesBreath } from '../words/unfit.table.ts';
import { differ } from './differ.ts';
import type { Near } from './findSessions.ts';
import { rateBorne } from './rateBorne.ts';
import type { Planned } from './Session.ts';
import type { SessionRequest } from './SessionRequest.ts';
import { isForCardio, isStretch } from './tellKinds.ts';
import { IN_PLACE_OF_WEIGHTS } from './ways.table.ts';
import { isOnBar } from './withWholeBar.ts';

const WEIGHTS = /DUMBBELLS|KETTLEBELLS|BARBELL/;

/** Whoever lists weights says so if there is a bench to press them on. To sit, a chair does. */
const needsBench = (
  { exercise: { exerciseCode, exerciseEquipment }, move }: Planned,
  { customEquipment = [] }: RequestWords['wishes'],
) =>
  move.way !== 'floor' &&
  !exerciseCode.startsWith('SEATED') &&
  WEIGHTS.test(customEquipment.join()) &&
  !customEquipment.some((one) => one.endsWith('_BENCH')) &&
  exerciseEquipment?.required?.some(([usual = '']) => usual.endsWith('_BENCH')) === true;

/** People don't name their chair or their bench, but they do name what they lift or ride. */
const IS_UNNAMED = /_BENCH$|^(?:CHAIR|TOWEL|PLYOMETRIC_BOX|PUSH_UP_BARS|WEIGHT_PLATES)$/;
/** Nor what others have put up outside. */
const BARS = /^(?:PULL_UP_BAR|DIP_BARS)$/;

export const hasWeights = ({ gymChoice, customEquipment = [] }: RequestWords['wishes']) =>
  gymChoice === 'gym' || WEIGHTS.test(customEquipment.join());

const LEVELS = ['beginner', 'intermediate', 'advanced'];
const levelOf = (level: string | null | undefined) => LEVELS.indexOf(level?.toLowerCase() ?? 'intermediate');

/** Whoever has a pool says so. */
const NAMES_POOL = /\b(?:pools?|swim\w*|aqua\w*|water|piscina|nad(?:ar|o|ando)|nataci[oó]n|agua)\b/i;

/** Nobody else knows what it is for. */
const NEEDS_PELVIS =
  /\b(?:pregnan\w*|birth|baby|babies|twins|\w*partum|\w*natal|c-?section|diastasis|pelvi\w*|incontinen\w*|leak\w*|prostat\w*|embaraz\w*|parto|beb[eé]\w*|p[eé]lvi\w*|ces[aá]rea)\b/i;

/** Where a mistake would be the worst. */
const ALWAYS_CHECKED = /^(?:Pregnancy|Osteoporosis|Operated arm)$/;

const MENDS =
  /\b(?:rehab\w*|strengthen\w*|stronger (?:ankles?|feet|calves|elbows?|hamstrings?)|fortalecer|recuperar|balance|equilibrio)\b|\bweak ankles?\b|\bankles?\b[^.;]*\bweak\b/i;

const FROM_OVERHEAD = /(?<!STRAIGHT\.ARM\.)PULLDOWN$|(?:PULL|CHIN)-UP$|PULLOVER$|(?:LATERAL|FRONT)\.RAISE$/;
const isTooMuchYet = (exercise: Exercise, injuries: readonly string[]) =>
  injuries.some((injury) => UNSUPPORTED[injury]?.test(exercise.exerciseName)) ||
  (isOnBar(exercise) && isDoubtful(injuries, exercise));

/** Beside anybody, so often coaches give it to those who are sore there. */
const BORNE = { rarely: 0.12, sometimes: 0.3, usually: 1 };
const isBorneAs =
  (least: number) =>
  (injury: string, { exerciseName }: Exercise) =>
    !ALWAYS_CHECKED.test(injury) && rateBorne(injury, exerciseName) >= least;

/** They ride and lift, and never race. */
const WEAK_HEART =
  /\b(?:heart (?:attack|failure|surgery|disease|condition|op\w*|problems?)|cardiac|stents?|bypass|angina|pacemaker|infarto|marcapasos|card[ií]ac[oa]s?)\b/i;

/** What takes months to learn is for nobody who hasn't named it. */
const IS_SKILL = /^(?:MUSCLE-UP|CHEST\.TO\.BAR|WALL\.WALK|HANDSTAND|FROG\.STAND|PSEUDO|DRAGON)/;
const NAMES_SKILL =
  /\b(?:muscle[- ]?ups?|hand ?stands?|planche|lever|skills?|dragon flags?|calisthenics|pino)\b/i;

/** Then nobody lies on the back for long. */
const LATE_PREGNANCY =
  /\b(?:2[4-9]|3\d|4[0-2]) ?(?:weeks?|wks?|semanas)\b|\b(?:third|3rd|last) trimester\b|\b(?:[789]|seven|eight|nine) months pregnant\b/i;
const IS_ON_BACK = /^(?!.*HIP\.THRUST).*(?:BRIDGE|FROG\.PUMP|FLOOR\.PRESS|SKULL\.CRUSHER)/;

/** What pulls at a torn muscle or tendon tears it further, whatever others bore who were sore there. */
const TEARS = /^(?:Shoulder|Chest|Hamstring|Groin|Calf)/;

/** "I can't get down on the floor", "the neighbours are asleep" */
const IMPOSSIBLE: Readonly<Record<string, (exercise: Exercise) => boolean>> = {
  upright: isOnFloor,
  quiet: ({ exerciseName }) => isUnwantedName(exerciseName, LOUD_NAMES),
};

/** Bottles train nobody who is young and strong, unless they have thought of them. */
const BOTTLES = /\b(?:bottles?|botellas?)\b/i;
/** Whoever has weights rows and curls with them. */
const WITHOUT_WEIGHTS = /^(?:DOORWAY|TABLE|TOWEL|LEG\.RESISTED)\b.*(?:ROW|CURL)$/;
const OLD = 60;
/** Who is older than that jumps and hangs only where they say so. */
const LATE_AGE = 65;
const isForYounger = ({ exerciseCode, exerciseTags }: Exercise) =>
  exerciseTags?.includes('PLYOMETRIC') === true ||
  /CLIMBER$|^V-UP$|^JUMPING|(?:WIDE|DIAMOND|STAGGERED|DECLINE)\.PUSH-UP$/.test(exerciseCode) ||
  LEAST_EXPERIENCE.has(exerciseCode);
/** Hardly any woman begins with them, nor anybody late. */
const FULL_PUSH_UP = /^(?:(?:WIDE|STAGGERED|DIAMOND|DEFICIT|DECLINE)\.)?PUSH-UP$/;
/** Whoever begins late or heavy trains both legs at once. */
const [LATE_BEGIN, HEAVY_WOMAN_KG, HEAVY_MAN_KG] = [50, 80, 105];
const ON_ONE_LEG = /^SINGLE\.LEG\.(?:GLUTE|HIP)|^BODYWEIGHT\.(?:\w+\.)?(?:LUNGE|SPLIT\.SQUAT)$/;
/** The back of the thighs holds nearly all of the body, which few women do in sets. */
const HOLDS_BODY = /^(?:GLUTE\.HAM\.RAISE|NORDIC\.CURL)$/;

/** What the coach knew of needs no second look: only what hurts besides, and other equipment. */
export function prepareChecks(
  { maker, heard, asked, injuries, text, said }: SessionRequest,
  tooHeavy: readonly Exercise[],
) {
  const { exercises } = maker.sources;
  const isToMend = MENDS.test(text);
  const { gender, age, weightKg, experienceLevel } = maker.person.privateMeta ?? {};
  const level = levelOf(experienceLevel);
  const isOutside = heard.gear.join() === 'bodyweight' && OUTSIDE.test(said.toLowerCase());
  // Where bars stand outside, one of them is low.
  const hasLowBar =
    OUTSIDE.test(said.toLowerCase()) &&
    (isOutside || /\bcalisthenics\b/.test(said) || heard.gear.some((piece) => BARS.test(piece)));
  const hasNamed = ({ exerciseEquipment }: Exercise) =>
    (exerciseEquipment?.required ?? []).every(
      (choice) =>
        choice.some((piece) => IS_UNNAMED.test(piece) || (isOutside && BARS.test(piece))) ||
        hasOneOf(choice, asked.wishes),
    );
  const isUnfit =
    experienceLevel === 'Beginner' &&
    ((age ?? 0) >= LATE_BEGIN || (weightKg ?? 0) >= (gender === 'Female' ? HEAVY_WOMAN_KG : HEAVY_MAN_KG));
  const isTooHeavyToHold = gender === 'Female' && experienceLevel !== 'Advanced';
  const isTooHard = ({ exerciseCode }: Exercise) =>
    experienceLevel === 'Beginner' &&
    (gender === 'Female' || (age ?? 0) >= OLD) &&
    FULL_PUSH_UP.test(exerciseCode);
  const hasWeakHeart = WEAK_HEART.test(text);
  const isOffBack = injuries.includes('Pregnancy') && LATE_PREGNANCY.test(text);
  const isUnskilled = !NAMES_SKILL.test(text);
  const isLate = experienceLevel !== 'Advanced' && (age ?? 0) >= LATE_AGE;
  const isStrong = gender === 'Male' && (age ?? 0) < OLD && injuries.length === 0 && !BOTTLES.test(text);
  // Where nothing else is there, a light row is better than none.
  const isTorn = TORN.test(text) && injuries.some((one) => TEARS.test(one));
  const bearsAs =
    (least: number) =>
    (injury: string, exercise: Exercise): boolean =>
      !(isTorn && TEARS.test(injury)) && isBorneAs(least)(injury, exercise);
  const leastBorne = isAtMachines(asked.wishes) ? BORNE.sometimes : BORNE.rarely;
  const isJustHurt = injuries.length > 0 && JUST_HURT.test(text);
  // Nobody who has shoulder pain and wants nothing overhead pulls from there, or raises the arms halfway up.
  const isSparedOverhead = injuries.includes('Shoulder pain') && asked.unwantedNames.includes('overhead');
  const impossible = heard.wishes.flatMap((wish) => IMPOSSIBLE[wish] ?? []);
  const known = new Map<string, ReadonlySet<Exercise>>();
  const findStrainedOnce = (sore: readonly string[]) => {
    const strained =
      known.get(sore.join()) ??
      new Set(
        sore.length > 0
          ? findStrained(exercises, sore, asked.wanted, asked.wishes, bearsAs(BORNE.usually))
          : [],
      );
    known.set(sore.join(), strained);
    return strained;
  };
  return ({ ask }: Near) => {
    const further = injuries.filter((one) => !ask.injuries.includes(one) || ALWAYS_CHECKED.test(one));
    const strained = findStrainedOnce(further);
    // What one coach alone gave to somebody who is sore there is right for nobody else.
    const isRare = (exercise: Exercise) =>
      injuries.some(
        (one) =>
          !further.includes(one) &&
          isStraining([one], exercise.exerciseName) &&
          !bearsAs(leastBorne)(one, exercise),
      );
    const hasSameGear = heard.gear.length > 0 && differ(ask.gear, heard.gear) === 0;
    return (one: Planned) => {
      const { exercise, move } = one;
      return (
        !(isStrong && move.way === 'bottles') &&
        !(hasWeights(asked.wishes) && WITHOUT_WEIGHTS.test(exercise.exerciseCode)) &&
        (asked.wanted.includes(exercise) ||
          !(
            isTooHard(exercise) ||
            (isUnskilled && IS_SKILL.test(exercise.exerciseCode)) ||
            (isOffBack && IS_ON_BACK.test(exercise.exerciseCode)) ||
            (isLate && isForYounger(exercise)) ||
            (hasWeakHeart && takesBreath(exercise))
          )) &&
        !(isTooHeavyToHold && HOLDS_BODY.test(exercise.exerciseCode) && !asked.wanted.includes(exercise)) &&
        !(
          isUnfit &&
          move.way !== 'hold on' &&
          ON_ONE_LEG.test(exercise.exerciseCode) &&
          !asked.wanted.includes(exercise)
        ) &&
        // What the other arm does strains nothing.
        (!strained.has(exercise) || (move.way === 'one side' && isOneArmed(injuries))) &&
        (asked.wanted.includes(exercise) ||
          (!isRare(exercise) &&
            !injuries.some(
              (one) =>
                SORE_PARTS[one]?.never?.test(exercise.exerciseName) ||
                (!isToMend && SORE_PARTS[one]?.onlyToMend?.test(exercise.exerciseName)),
            ))) &&
        (asked.wanted.includes(exercise) || !impossible.some((isImpossible) => isImpossible(exercise))) &&
        !((isJustHurt || isTorn) && !asked.wanted.includes(exercise) && isTooMuchYet(exercise, injuries)) &&
        !(isSparedOverhead && FROM_OVERHEAD.test(exercise.exerciseCode)) &&
        !(exercise.exerciseCode === 'SWIMMING' && !NAMES_POOL.test(text)) &&
        !(exercise.exerciseCode === 'PELVIC.FLOOR.SQUEEZE' && !NEEDS_PELVIS.test(text)) &&
        !(asked.wishes.cardio === false && isForCardio(exercise)) &&
        !tooHeavy.includes(exercise) &&
        (isStretch(exercise) || !asked.refused.includes(exercise)) &&
        !isUnwantedName(exercise.exerciseName, asked.unwantedNames) &&
        (IN_PLACE_OF_WEIGHTS.test(move.way ?? '') ||
          (hasSameGear && !needsBench(one, asked.wishes) && hasNamed(exercise)) ||
          hasGear(exercise, asked.wishes) ||
          (hasLowBar && exercise.exerciseCode === 'INVERTED.ROW')) &&
        (levelOf(ask.ask.person.experienceLevel) <= level ||
          levelOf(LEAST_EXPERIENCE.get(exercise.exerciseCode) ?? 'beginner') <= level)
      );
    };
  };
}
