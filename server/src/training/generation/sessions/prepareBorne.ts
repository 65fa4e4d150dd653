import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isDoubtful, isStraining } from '../exercises/bears.ts';
import { JUST_HURT, TORN } from '../words/sore.table.ts';
import { findDoubtful } from './findDoubtful.ts';
import type { Other } from './findSessions.ts';
import { listConditions, listLimits } from './listLimits.ts';
import type { SessionRequest } from './SessionRequest.ts';

const SWOLLEN = /\b(?:swollen|swelling|swells|hinchad[oa]s?|inflamad[oa]s?)\b/i;
/** Who has had it for so long knows what it bears, as others do who have it. */
const LONG_SORE =
  /\b(?:bad|weak|(?<!\byears?[ -])old|worn|creaky|dodgy|chronic\w*|arthrit\w*|artr(?:osis|itis)|years?(?![ -]old)|months(?! pregnant)|always|mal(?:as?)?|a[nñ]os|meses|siempre|hurts? (?:when|if|during|on|with)|al (?:bajar|subir))\b/i;
const OF_ARM = /^(?:Operated|Shoulder|Elbow|Wrist|Hand)/;
/** Who says nearly the same has the same complaint, and a coach who knew of it. */
const NEARLY_SAME = 0.75;

/** Whether somebody can do what others got, with all that they have. */
export function prepareBorne(request: SessionRequest) {
  const { maker, asked, injuries, machines, text } = request;
  const { exercises } = maker.sources;
  const limits = listLimits(request);
  const told = [...injuries, ...listConditions(text, injuries)];
  const isJustHurt = injuries.length > 0 && [JUST_HURT, TORN, SWOLLEN].some((words) => words.test(text));
  const isLongSore = !isJustHurt && LONG_SORE.test(text);
  const doubtful = isJustHurt
    ? new Set(exercises.filter(({ exerciseName }) => isDoubtful(told, exerciseName)))
    : findDoubtful(exercises, told, asked.wishes);
  const withoutArms = limits.filter((one) => !OF_ARM.test(one));
  return ({ ask, likeness }: Other) => {
    const isKnown = isLongSore || likeness >= NEARLY_SAME;
    const known = [...ask.injuries, ...listConditions(ask.ask.text, ask.injuries)];
    const unknown = told.filter((one) => !known.includes(one));
    return (exercise: Exercise, isByOtherArm = false): boolean =>
      !isStraining(isByOtherArm ? withoutArms : limits, exercise.exerciseName) &&
      (isByOtherArm ||
        !doubtful.has(exercise) ||
        machines.includes(exercise) ||
        (isKnown && !isDoubtful(unknown, exercise.exerciseName)));
  };
}
