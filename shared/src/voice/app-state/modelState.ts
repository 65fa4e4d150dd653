import { withoutGarminData } from '../../health/withoutGarminData.ts';
import { isWorkoutSurface, type LiveSnapshot } from './LiveSnapshot.ts';

const MOST_GOALS = 30;
const MOST_ROUTINES = 12;
const LONGEST_ROUTINE = 60;
const ML_PER_FL_OZ = 29.5735;

/** What the speech model is told of the app. Data that came from Garmin is known by marks that this leaves out. */
export function modelState(live: LiveSnapshot) {
  const snapshot: Partial<LiveSnapshot> = withoutGarminData(live, live.garminAiConsent);
  const { surface, route, today, dayOnScreen, measurementSystem, glassMl } = live;
  const { routines = [], tray, question, justWeighed, goals = [] } = snapshot;
  const isImperial = measurementSystem === 'imperial';
  return {
    screen: surface,
    ...(surface === 'other' && route && { route }),
    today,
    ...(dayOnScreen && dayOnScreen !== today && { dayOnScreen }),
    units: {
      weight: isImperial ? 'lb' : 'kg',
      glass: isImperial ? `${Math.round(glassMl / ML_PER_FL_OZ)} fl oz` : `${glassMl} ml`,
    },
    workout: workoutState(live),
    ...(routines.length > 0 && {
      routines: routines.slice(0, MOST_ROUTINES).map((title) => title.slice(0, LONGEST_ROUTINE)),
    }),
    ...(tray && { tray }),
    ...(question && { question }),
    ...(justWeighed && { justWeighed }),
    goals: goals
      .filter(({ loggable }) => loggable)
      .slice(0, MOST_GOALS)
      .map(({ name, type, unit, target, today: value }) => ({
        name,
        kind: type.toLowerCase(),
        ...(unit && { unit }),
        ...(target !== null && { target }),
        today: value,
      })),
  };
}

/** Everything while the workout is in front; elsewhere how far it has come. */
function workoutState({ surface, workout: { available, snapshot } }: LiveSnapshot) {
  if (!available || !snapshot) return { status: 'unavailable' };
  if (snapshot.exercises.length === 0) return { status: 'none' };
  if (isWorkoutSurface(surface)) return { ...snapshot };
  const { status, title, weightUnit, exercises, next, current, lastLogged, restTimer } = snapshot;
  return {
    status,
    title,
    weightUnit,
    exercises: exercises.map(({ index, name, sets }) => ({
      index,
      name,
      setsDone: sets.filter(({ done }) => done).length,
      sets: sets.length,
    })),
    ...(next && { next }),
    ...(current && { current }),
    ...(lastLogged && { lastLogged }),
    ...(restTimer && { restTimer }),
  };
}
