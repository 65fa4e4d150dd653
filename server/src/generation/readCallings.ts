import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { getOptimExerciseMetadata, isPrimaryLift } from '@corvanta/shared/src/optim/exerciseTraits';
import { ACCESSORIES, type RequestWords, SPLIT_PARTS } from './readRequestWords.ts';
import { mainBucketOf } from './toPreferences.ts';

/** Nobody learns to jump at this age, or with this weight. */
const LATEST_JUMP_AGE = 60;
const HEAVIEST_JUMPER_KG = 110;
const POWER =
  /\b(?:explosive\w*|plyo\w*|vertical jump|jump(?:s|ing)?(?! ?-?(?:ropes?|jacks?)\b)|power(?= *(?:$|[,.;]|and|for|to|day|workout|training|session|legs?)))\b/;
const BALANCE =
  /\bbalance\b(?! (?:ball|board))|\b(?:not|n['’]?t|never|prevent|avoid|stop|against|afraid of|fear of)(?: \w+)? (?:fall|falls|falling)\b/;

const WEIGHTS = /^(?:DUMBBELLS|KETTLEBELLS|BARBELL)$/;

type Trainee = Pick<UserPrivateMeta, 'age' | 'weightKg'>;

/** Exercises that a purpose calls for, whatever part of the body it is for: jumps for power, steps for balance. */
function findCalledFor(text: string, { split, buckets, wishes }: RequestWords, { age, weightKg }: Trainee) {
  if (BALANCE.test(text)) {
    return ['CHAIR.SQUAT', 'BODYWEIGHT.STEP.UP', 'STANDING.HIP.ABDUCTION', 'BODYWEIGHT.CALF.RAISE'];
  }
  const { customEquipment = [] } = wishes;
  if (customEquipment.includes('MINI-LOOP_BANDS') && !customEquipment.some((code) => WEIGHTS.test(code))) {
    return ['MINI.BAND.GLUTE.BRIDGE', 'BANDED.SIDE.STEP'];
  }
  const canJump = (age ?? 0) < LATEST_JUMP_AGE && (weightKg ?? 0) < HEAVIEST_JUMPER_KG;
  if (!POWER.test(text) || !canJump) return [];
  const parts = buckets.length > 0 ? buckets : SPLIT_PARTS[split ?? 'fullBody'];
  if (!parts.includes('legs')) return ['MEDICINE.BALL.CHEST.PASS'];
  return [(wishes.gymChoice ?? 'gym') === 'gym' ? 'BOX.JUMP' : 'JUMP.SQUAT', 'BROAD.JUMP'];
}

export interface Machine {
  exerciseCode: string;
  equipment: string;
  minutes: number | null;
  isFirst: boolean;
}

const MACHINES: readonly (readonly [words: string, exerciseCode: string, equipment: string])[] = [
  ['row(?:ing)? machine|rower|rowing(?= (?:for )?\\d+ ?min)', 'ROWING', 'ROWING_MACHINE'],
  ['(?:stationary|exercise|spin|indoor|the|a|my) bike', 'CYCLING', 'STATIONARY_BIKE'],
  ['treadmill', 'TREADMILL.RUNNING', 'TREADMILL'],
  ['elliptical|cross ?trainer', 'ELLIPTICAL', 'ELLIPTICAL'],
  ['stair ?-?(?:climber|master|stepper)', 'STAIR.CLIMBER', 'STAIR_CLIMBER'],
  ['(?:jump|jumping|skipping) ropes?', 'JUMP.ROPE', 'JUMP_ROPE'],
];
const REFUSED = /\b(?:no|not|without|avoid|hate|skip|except)(?: the| an?| any)? *$/;

/** The machine for endurance that somebody names, with how long they want to be on it. */
function readMachine(text: string): Machine | null {
  for (const [words, exerciseCode, equipment] of MACHINES) {
    const found = new RegExp(`\\b(?:${words})\\b`).exec(text);
    if (!found) continue;
    const [before, after] = [text.slice(0, found.index), text.slice(found.index + found[0].length)];
    if (REFUSED.test(before)) continue;
    const minutes =
      /(\d+) ?-?min\w* (?:(?:of|on|in|with) )?(?:the |an? |my )?$/.exec(before) ??
      /^ (?:for )?(\d+) ?-?min/.exec(after);
    const isFirst = /\bwarm/.test(text) || /\b(?:then|after|first|before|followed)\b/.test(after);
    const isWalk = exerciseCode.startsWith('TREADMILL') && /\bwalk/.test(text);
    return {
      exerciseCode: isWalk ? 'TREADMILL.WALKING' : exerciseCode,
      equipment,
      minutes: minutes ? Number(minutes[1]) : null,
      isFirst,
    };
  }
  return null;
}

/** "Squat and bench day" or "squats 5x5, then accessories": no other great lift belongs to it. */
const isForLifts = (text: string, { wanted }: RequestWords) =>
  (wanted.length > 1 && /\bday\b/.test(text)) || (wanted.length > 0 && ACCESSORIES.test(text));

const JUMPS = 5; // the sixth is no longer fast
const isQuick = ({ exerciseTags }: Exercise) => exerciseTags?.includes('PLYOMETRIC');

/** What goes round without a change of place has the same in the hands, and nothing heavy. */
const CIRCUIT_GEAR = { gymChoice: 'custom', customEquipment: ['EXERCISE_MAT', 'DUMBBELLS'] } as const;
const isTooHeavyForCircuits = (exercise: Exercise) => getOptimExerciseMetadata(exercise)?.tier === 1;

/** Hips and a core are made strong without the heaviest lifts, and the chest and arms without carries. */
const isBeside = ({ split, buckets, muscleGroups }: RequestWords, { exerciseCode }: Exercise) =>
  split === null &&
  ((buckets.includes('core') &&
    muscleGroups.join() === 'GLUTES_AND_HIPS' &&
    exerciseCode.endsWith('DEADLIFT')) ||
    (buckets.length > 0 &&
      buckets.every((part) => part === 'chest' || part === 'arms') &&
      exerciseCode.endsWith('CARRY')));

interface Callings {
  words: RequestWords;
  /** How often each of these is done in a set. */
  reps: ReadonlyMap<string, number>;
  machine: Machine | null;
}

/** The words, with what they call for and don't name. */
export function readCallings(
  text: string,
  read: RequestWords,
  exercises: readonly Exercise[],
  trainee: Trainee,
): Callings {
  const machine = readMachine(text);
  const wanted = read.wanted.filter(({ exerciseTags }) => !machine || !exerciseTags?.includes('CARDIO'));
  const words = { ...read, wanted };
  const hasParts = words.split !== null || words.buckets.length > 0;
  const hasLifts = isForLifts(text, words);
  const isCircuit = words.wishes.grouping === 'circuits';
  const { gymChoice = 'gym', customEquipment = [] } = words.wishes;
  const gear = isCircuit && gymChoice === 'gym' && wanted.length === 0 ? CIRCUIT_GEAR : {};
  const called = findCalledFor(text, words, trainee).flatMap(
    (code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [],
  );
  const hasWeights = gymChoice === 'gym' || customEquipment.some((code) => WEIGHTS.test(code));
  const isUnfit = (one: Exercise) =>
    (isCircuit && hasWeights && isTooHeavyForCircuits(one)) ||
    (hasLifts && isPrimaryLift(one)) ||
    isBeside(words, one);
  const isOnlyMachine =
    machine && !hasParts && wanted.length === 0 && called.length === 0 && !words.wishes.goal && !isCircuit;
  return {
    machine,
    reps: new Map(called.filter(isQuick).map(({ exerciseCode }) => [exerciseCode ?? '', JUMPS])),
    words: {
      ...words,
      kind: isOnlyMachine && gymChoice !== 'custom' ? 'cardio' : words.kind,
      wishes: {
        ...words.wishes,
        ...(machine && { cardio: true, customEquipment: [...customEquipment, machine.equipment] }),
        ...gear,
      },
      buckets: hasLifts && !hasParts ? wanted.flatMap((one) => mainBucketOf(one) ?? []) : words.buckets,
      wanted: [...called, ...wanted],
      unwanted: [...words.unwanted, ...exercises.filter((one) => isUnfit(one) && !wanted.includes(one))],
    },
  };
}
