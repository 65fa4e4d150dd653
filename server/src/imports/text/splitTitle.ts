import { isDayTitle } from '../lines/planHeaders.ts';
import { HAS_SETS } from '../lines/planLines.ts';
import type { IsExercise } from '../sets/Reading.ts';
import { areLifts, areNames, findName } from './splitExercises.ts';

/** "Squat & bench, twice a week" */
const HOW_OFTEN =
  /[\s,(-]*\b(?:once|twice|(?:\d|two|three|four|five|dos|tres|cuatro)\s*(?:x|times|days|veces|d[ií]as))\s*(?:an?|per|\/|a\s+la|por)?\s*(?:week|semana)\)?/i;

/** "Push: bench 5x5" is a day's title and its first exercise. Right above another one "squat & push" is only a title. */
export function splitTitle(
  written: string,
  isExercise: IsExercise,
  isAboveExercise = false,
): [title: string, exercises: string] {
  const rest = written.replace(HOW_OFTEN, '');
  const hasWork = HAS_SETS.test(rest) || IN_WORDS.test(rest);
  if (isAboveExercise && !hasWork) return [withoutEnd(rest), ''];
  const both = rest.split(/\s*[,;]\s*|\s+(?:and|&|y|\+)\s+/);
  if (
    both.length > 1 &&
    (!isExercise(rest) || /[+,]/.test(rest)) &&
    both.every((name) => findName(name, isExercise) === name)
  )
    return ['', both.join(', ')];
  // "Tues (heavy) 75 kg 5x3"
  const [, manner = '', sets = ''] = /^\(([^()\d]+)\)\s*:?\s*(\d.*)$/.exec(rest) ?? [];
  if (manner) return [manner, sets];
  const [, name = '', list = ''] = /^([^:\d]{2,25}):\s+(.*)$/.exec(rest) ?? [];
  if (list && areLifts(list.split(/\s*[,;]\s*/), isExercise)) return [name, list];
  if (areNames(rest.split(/\s*[,;]\s*/), isExercise)) return ['', rest];
  if (!hasWork) return [withoutEnd(rest), ''];
  const [, day = '', work = ''] = /^(.+?)\s+-\s+([a-z].*)$/i.exec(rest) ?? [];
  if (isDayTitle(day)) return [day, work];
  const colon = rest.indexOf(':');
  const hasTitle = colon > 0 && !HAS_SETS.test(rest.slice(0, colon));
  return hasTitle ? [rest.slice(0, colon).trim(), rest.slice(colon + 1).trim()] : ['', rest];
}

/** "800 m" and "start with 5 minutes on the bike" */
const IN_WORDS = /\d{3}\s*m\b|\d\s+(?:minutes|seconds|segundos)\s+(?:of|on|de|en)\s/i;

const withoutEnd = (title: string): string => title.replace(/[\s:.!]+$/, '');
