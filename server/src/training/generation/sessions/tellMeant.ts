import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import type { Hint } from '../../../understanding/hints.ts';
import { mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { INJURIES, isDoubtful, isStraining } from '../exercises/bears.ts';
import type { Session } from './Session.ts';
import { isStretch, needsGear } from './tellKinds.ts';

/** So much of a session tells what it is for. */
const [MUCH, MOST] = [0.25, 0.4];
/** As the sentences call them. */
const PARTS = ['legs', 'glutes', 'chest', 'back', 'shoulders', 'arms', 'core'];

/** What a coach understood: who was given squats has not refused to train the legs. */
export function tellMeant(session: Session, byName: ReadonlyMap<string, Exercise>): Hint[] {
  const moves = session.moves.flatMap(({ name, sets, way }) => {
    const exercise = byName.get(name);
    return exercise ? { exercise, sets: session.rounds ?? sets, way } : [];
  });
  const all = moves.reduce((sum, { sets }) => sum + sets, 0);
  const shareOf = (is: (move: (typeof moves)[number]) => boolean) =>
    moves.filter(is).reduce((sum, { sets }) => sum + sets, 0) / all;
  const stretched = shareOf(({ exercise }) => isStretch(exercise));
  const endured = shareOf(({ exercise }) => exercise.exerciseTags?.includes('CARDIO') === true);
  const trained = PARTS.map((part) => ({
    part,
    share: shareOf(
      ({ exercise }) =>
        !isStretch(exercise) &&
        (part === 'glutes' ? mainGroupOf(exercise) === 'GLUTES_AND_HIPS' : mainBucketOf(exercise) === part),
    ),
  }));
  // A stretch for the legs tells neither that they rest nor that they don't.
  const isTraining = stretched < MUCH;
  const holds = new Set([
    ...trained.flatMap(({ part, share }) => (isTraining && share >= MUCH ? part : [])),
    ...(session.effort === 'heavy' ? ['heavy'] : []),
  ]);
  const fails = new Set([
    ...trained.flatMap(({ part, share }) => (isTraining && share === 0 ? part : [])),
    ...(stretched < MUCH ? ['stretch'] : []),
    ...(session.effort === 'light' ? ['heavy'] : []),
    ...(session.effort === 'heavy' ? ['easy'] : []),
    ...(!session.rounds && endured === 0 ? ['sweat'] : []),
    ...(moves.some(({ exercise, way }) => !way && needsGear(exercise)) ? ['bare'] : []),
  ]);
  const doubted = new Set([
    ...(session.effort ? [] : ['heavy']),
    // Nobody has somebody do much with what hurts.
    ...INJURIES.filter(
      (injury) =>
        shareOf(
          ({ exercise: { exerciseName }, way }) =>
            !way && (isStraining([injury], exerciseName) || isDoubtful([injury], exerciseName)),
        ) > MOST,
    ),
  ]);
  // Whoever is tired often gets a usual session, only shorter.
  const open = new Set(session.effort ? [] : ['easy']);
  return session.asks.map(({ text }) => ({ text, holds, fails, doubted, open }));
}
