import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { isAtMachines } from './toPreferences.ts';
import { hasGear } from './exercises/hasGear.ts';
import type { RequestWords } from './words/readRequestWords.ts';
import { isUnwantedName } from './words/refusals.ts';

const LATE_AGE = 60;

interface Asked {
  injuries: readonly string[];
  age: number | null | undefined;
  words: Pick<RequestWords, 'split' | 'buckets' | 'muscleGroups' | 'unwanted' | 'unwantedNames'>;
  exercises: readonly Exercise[];
}

/** With something that is there wherever somebody trains. */
export function withPiece(wishes: WorkoutWishes, code: string): WorkoutWishes {
  const { gymChoice, customEquipment } = wishes;
  if (gymChoice === 'gym' || gymChoice === 'home') return wishes;
  const there = gymChoice === 'bodyweight' ? ['EXERCISE_MAT'] : customEquipment;
  return { ...wishes, gymChoice: 'custom', customEquipment: [...there, code] };
}

type Kind = readonly [sore: RegExp, codes: readonly string[]];
/** What trains the legs around a sore part, and no plan comes to by itself. The first is taken that is there. */
const ON_LEG_DAYS: readonly Kind[] = [[/^(?:Shoulder|Elbow|Wrist|Hand)/, ['SEATED.LEG.CURL']]];
const AT_MACHINES: readonly Kind[] = [
  [/^Knee/, ['SEATED.LEG.CURL']],
  [/^Hip/, ['LEG.EXTENSION']],
];
const OUTSIDE_GYMS: readonly Kind[] = [
  [/^Lower back/, ['GLUTE.BRIDGE']],
  [/^Knee/, ['DUMBBELL.GLUTE.BRIDGE', 'GLUTE.BRIDGE']],
  [/^Hip/, ['GLUTE.BRIDGE', 'STANDING.GLUTE.KICKBACK']],
  [/^Hip/, ['STANDING.HIP.ABDUCTION']],
];

/**
 * What the legs can do although something hurts. Getting up from a chair is what worn knees must go on doing, and it
 * alone trains the front of the thigh. There is a chair wherever somebody trains.
 */
export function forWornKnees(wishes: WorkoutWishes, { injuries, age, words, exercises }: Asked) {
  const { split, buckets, muscleGroups, unwanted, unwantedNames } = words;
  const isLegDay = split === 'lower' || buckets.includes('legs');
  const isForLegs = isLegDay || (buckets.length === 0 && (split === null || split === 'fullBody'));
  if (!isForLegs) return { wishes, helpful: [] };
  const isLate = injuries.includes('Knee pain') && (age ?? 0) >= LATE_AGE && !unwantedNames.includes('squat');
  const there = isLate ? withPiece(wishes, 'CHAIR') : wishes;
  const isWhole = muscleGroups.length === 0;
  const kinds = [
    ...(isLegDay && isWhole ? ON_LEG_DAYS : []),
    ...(isAtMachines(wishes) ? (isWhole ? AT_MACHINES : []) : OUTSIDE_GYMS),
  ];
  // Around a broken leg nothing trains it.
  const isBroken = injuries.includes('Thigh strain') && injuries.includes('Calf strain');
  const lines = kinds.flatMap(([sore, codes]) =>
    !isBroken && injuries.some((one) => sore.test(one)) ? [codes] : [],
  );
  const isFine = (one: Exercise) =>
    hasGear(one, there) && !unwanted.includes(one) && !isUnwantedName(one.exerciseName, unwantedNames);
  const helpful = lines.flatMap((codes) => {
    const found = exercises.filter((one) => codes.includes(one.exerciseCode) && isFine(one));
    return codes.flatMap((code) => found.find(({ exerciseCode }) => exerciseCode === code) ?? []).slice(0, 1);
  });
  const fromChair = exercises.filter(({ exerciseCode }) => isLate && exerciseCode === 'CHAIR.SQUAT');
  return { wishes: there, helpful: [...fromChair, ...helpful] };
}
