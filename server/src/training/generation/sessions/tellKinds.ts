import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import type { Session } from './Session.ts';

/** What lands on the feet, or runs. */
export const isJump = ({ exerciseCode }: Exercise) => /JUMP|HIGH\.KNEES|CLIMBER|SHUTTLE/.test(exerciseCode);

export const isForCardio = ({ exerciseTags }: Exercise) => exerciseTags?.includes('CARDIO') === true;

/** Whoever does it gets somewhere, or would without the machine. Nobody measures how far stairs lead, or sprints for ten minutes. */
export const isForEndurance = ({ exerciseCode, exerciseTags, exerciseMeasurements }: Exercise) =>
  exerciseCode === 'STAIR.CLIMBER' ||
  (exerciseCode !== 'SPRINT' &&
    exerciseTags?.includes('CARDIO') === true &&
    exerciseMeasurements?.includes('DISTANCE') === true);

export const isStretch = ({ exerciseName }: Exercise) =>
  /Stretch|Pose|Rolling|Circles|Fold/.test(exerciseName);
export const isLoosening = ({ exerciseTags }: Exercise) =>
  ['STRETCHING', 'MOBILITY'].some((tag) => exerciseTags?.includes(tag));

/** How much of a session has to be for something to be told of it. */
const SHARES = [0.12, 0.35, 0.65];
const LENGTHS = [12, 22, 32, 42, 55];

/** What a session is like: what it trains, with what, how long and how hard. */
export function tellKinds(session: Session, byName: ReadonlyMap<string, Exercise>): string[] {
  const moves = session.moves.flatMap(({ name, sets, way }) => {
    const exercise = byName.get(name);
    return exercise ? { exercise, sets: session.rounds ?? sets, way } : [];
  });
  const all = moves.reduce((sum, { sets }) => sum + sets, 0);
  const shares = new Map<string, number>();
  for (const { exercise, sets } of moves)
    for (const kind of trainedBy(exercise)) shares.set(kind, (shares.get(kind) ?? 0) + sets / all);
  const gear = new Set(moves.flatMap(({ exercise }) => gearOf(exercise)));
  return [
    ...[...shares].flatMap(([kind, share]) =>
      SHARES.flatMap((least) => (share > least ? `${kind} ${least}` : [])),
    ),
    ...(gear.size > 0 ? [...gear] : ['nothing']),
    ...LENGTHS.flatMap((minutes) => (session.minutes > minutes ? `longer ${minutes}` : [])),
    ...new Set(moves.flatMap(({ way }) => (way === 'seated' || way === 'hold on' ? way : []))),
    ...(session.rounds ? ['rounds'] : []),
    ...(session.effort ? [session.effort] : []),
    ...(moves.some(({ exercise }) => isJump(exercise)) ? ['jumps'] : []),
  ];
}

function trainedBy(exercise: Exercise): readonly string[] {
  if (isStretch(exercise)) return ['stretch', `stretch ${mainGroupOf(exercise)}`];
  if (isForCardio(exercise)) return ['cardio'];
  return [mainGroupOf(exercise) ?? 'other', mainBucketOf(exercise) ?? 'other'];
}

const KINDS: readonly (readonly [RegExp, string])[] = [
  [/^(?:EXERCISE_MAT|CHAIR|TOWEL)$/, ''],
  [/CABLE/, 'cables'],
  [/BIKE|TREADMILL|ELLIPTICAL|CLIMBER|ROWING|SKI/, 'endurance machine'],
  [/MACHINE|PEC_DECK/, 'machine'],
  [/BENCH|RACK/, 'bench'],
];

/** A mat or a chair is nothing. */
export const needsGear = (exercise: Exercise) => gearOf(exercise).length > 0;

const gearOf = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).flatMap(([usual = '']) => {
    const kind = KINDS.find(([pieces]) => pieces.test(usual))?.[1] ?? usual;
    return kind || [];
  });
