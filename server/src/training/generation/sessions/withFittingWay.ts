import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { BENCH } from '../words/readGear.ts';
import type { Planned } from './Session.ts';
import type { SessionRequest } from './SessionRequest.ts';
import { isLoosening } from './tellKinds.ts';

const OF_FOOT = /^(?:Ankle|Foot|Calf)/;
const OF_ARM = /^(?:Shoulder|Elbow|Wrist|Hand|Operated)/;
/** Then no side is well. */
const HURTS_BOTH =
  /\b(?:both|amb[ao]s|my (?:hands|wrists|elbows|shoulders)|las (?:manos|mu[nñ]ecas)|los (?:codos|hombros))\b/i;
/** A bosu is only half of one. */
const SEAT_BALL = /^(?!.*\bbosu\b).*\b(?:ball|pelota|bal[oó]n)\b/is;
const HAS_ANKLE_WEIGHTS = /\b(?:ankle weights?|tobiller\w*|lastres?)\b/i;
const ON_ANKLE =
  /^(?:DONKEY\.KICK|FIRE\.HYDRANT|STANDING\.(?:GLUTE\.KICKBACK|HIP\.ABDUCTION)|SIDE\.LYING\.(?:LEG|INNER).*RAISE)$/;

/** Nothing in the name says so, but who stands badly sits down with their dumbbells. */
const canBeSeated = ({ exerciseName }: Exercise) =>
  /^(?:Single-Arm )?Dumbbell (?:Shoulder Press|(?:Biceps|Hammer) Curl|(?:Lateral|Front) Raise|Reverse Fly|Overhead)|^Two-Arm Dumbbell Row/.test(
    exerciseName,
  );

/** What the coach told beside an exercise was for somebody else, and isn't always true of this person. */
export function withFittingWay(one: Planned, request: SessionRequest): Planned {
  const isLame = request.injuries.some((injury) => OF_FOOT.test(injury));
  const told = isIdle(one, request) ? null : one.move.way;
  const hasBall = SEAT_BALL.test(request.text) && request.heard.gear.includes('BOSU_OR_BALANCE_BALL');
  const isSeated = told === 'seated' || (!told && canBeSeated(one.exercise) && (isLame || hasBall));
  const isOnAnkle = !told && HAS_ANKLE_WEIGHTS.test(request.text) && ON_ANKLE.test(one.exercise.exerciseCode);
  const way = isOnAnkle ? 'ankle weights' : told;
  return { ...one, move: { ...one.move, way: isSeated ? (hasBall ? 'on the ball' : 'seated') : way } };
}

/** Whoever has no complaint needs no warning, and who has a bench doesn't lie on the floor. */
function isIdle({ exercise, move }: Planned, { asked, injuries, text }: SessionRequest): boolean {
  if (move.way === 'easy') return injuries.length === 0;
  if (move.way === 'floor') return asked.wishes.customEquipment?.includes(BENCH) === true;
  if (move.way === 'one side') return HURTS_BOTH.test(text) || !injuries.some((one) => OF_ARM.test(one));
  if (move.way === 'ankle weights') return !HAS_ANKLE_WEIGHTS.test(text);
  return move.way === 'slow' && (!move.reps || isLoosening(exercise));
}
