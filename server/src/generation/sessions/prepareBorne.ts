import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { isDoubtful, isStraining } from '../exercises/bears.ts';
import { JUST_HURT, TORN } from '../words/sore.table.ts';
import { findDoubtful } from './findDoubtful.ts';
import type { Near } from './findSessions.ts';
import { listConditions, listLimits } from './listLimits.ts';
import type { SessionRequest } from './SessionRequest.ts';

const SWOLLEN = /\b(?:swollen|swelling|swells|hinchad[oa]s?|inflamad[oa]s?)\b/i;
/** Who has had it for so long knows what it bears, as others do who have it. */
const LONG_SORE =
  /\b(?:bad|weak|old|worn|creaky|dodgy|chronic\w*|arthrit\w*|artr(?:osis|itis)|years?|months|always|mal(?:as?)?|a[nñ]os|meses|siempre|hurts? (?:when|if|during|on|with)|al (?:bajar|subir))\b/i;
/** Who says nearly the same has the same complaint, and a coach who knew of it. */
const NEARLY_SAME = 0.75;

/** Whether somebody can do what others got, with all that they have. */
export function prepareBorne(request: SessionRequest) {
  const { maker, asked, injuries, machines, text } = request;
  const { exercises } = maker.sources;
  const limits = listLimits(request);
  const isJustHurt = injuries.length > 0 && [JUST_HURT, TORN, SWOLLEN].some((words) => words.test(text));
  const isLongSore = !isJustHurt && LONG_SORE.test(text);
  const doubtful = isJustHurt
    ? new Set(exercises.filter(({ exerciseName }) => isDoubtful(limits, exerciseName)))
    : findDoubtful(exercises, [...injuries, ...listConditions(text)], asked.wishes);
  return ({ ask, likeness }: Near) => {
    const isKnown = isLongSore || likeness >= NEARLY_SAME;
    const unknown = injuries.filter((one) => !ask.injuries.includes(one));
    return (exercise: Exercise): boolean =>
      !isStraining(limits, exercise.exerciseName) &&
      (!doubtful.has(exercise) ||
        machines.includes(exercise) ||
        (isKnown && !isDoubtful(unknown, exercise.exerciseName)));
  };
}
