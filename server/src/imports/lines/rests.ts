import { NUMBER_WORDS, toCount } from './numbersInWords.ts';
import type { Reading } from '../sets/Reading.ts';
import { readSets } from '../sets/readSets.ts';

const PAUSE = String.raw`(\d+|an?|una?|${[...NUMBER_WORDS.keys()].join('|')})(?:\s+full)?(?:\s*(?:-|to|a)\s*\d+)?\s*(s|segs?|segundos?|secs?|seconds?|m|mins?|minutes?|minutos?)`;
const PAUSE_FOR_ALL = new RegExp(
  String.raw`^(?=.*\b(?:rest|everything|between|after|tras|descans[aeo]s?|entre)\b)(?:(?:rest|take|leave|have|descans[aeo]s?|deja|toma)\s*:?\s*(?:for\s+|de\s+)?)?${PAUSE}\s+(?:of\s+|de\s+)?(?:(?:rest|descanso|(?:(?:easy|slow)\s+)?(?:jog|walk)|trote)\s+)?(?:(?:for|after)\s+(?:everything|all|every|each)(?!\s+(?:workout|session|day|week|run|leg|arm|side))|(?:between|entre|after|tras)\s+(?:(?:all|the|your|each|las|cada)\s+)?(?:sets?|series?|rounds?|rondas?|vueltas?|intervals?|repeats|reps|efforts|intervalos|repeticiones|supersets?|(?:super|bi|tri)series?))\b(?!\s+(?:on|for|in|en)\s+(?:(?:the|los|las)\s+)?(?:big|main|heavy|compound|first|last|b[aá]sicos|grandes|principales|primer|[uú]ltim))`,
  'i',
);

/** "Take your time between sets, about 90 secs" */
const PAUSE_BEHIND = new RegExp(
  String.raw`^[^\d(]*\b(?:between|entre)\s+(?:(?:all|the|your|each|las|cada)\s+)?(?:sets?|series?|rounds?|rondas?|vueltas?)\b[^\d(]{0,20}?${PAUSE}\W*$`,
  'i',
);

const PAUSE_BEHIND_TITLE = new RegExp(
  String.raw`^\p{L}[^\d(]{2,40}?[-,(:]\s*${PAUSE}\s+(?:of\s+|de\s+)?(?:rest|descanso)\)?$`,
  'iu',
);

/** "Back and biceps - 60 to 90 secs rest" */
export function readPauseBehindTitle(line: string): number | undefined {
  const [, amount, unit = ''] = PAUSE_BEHIND_TITLE.exec(line) ?? [];
  return amount ? (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1) : undefined;
}

const PAUSE_BETWEEN = new RegExp(
  String.raw`${PAUSE}\s+(?:of\s+|de\s+)?(?:(?:rest|descanso)\s+)?(?:between|entre)\s+(?:exercises|movements|stations|ejercicios|estaciones)\b`,
  'i',
);

/** "Circuit (4 rounds, 30 s rest between exercises)" */
export function readPauseBetween(line: string): number | undefined {
  const [, amount, unit = ''] = PAUSE_BETWEEN.exec(line) ?? [];
  return amount ? (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1) : undefined;
}

/** "No rest between moves, 1 min between rounds" */
const NO_REST =
  /^(?:no|without|sin)\s+(?:rests?|breaks?|pausas?|descansos?)\s+(?:between|entre)\s+(?:the\s+|los\s+)?\p{L}+[\s,;.]+(?:(?:but|and|then|pero|y)\s+)?/iu;

/** What is done in "10 squats, 8 burpees, rest 1 min": nothing in "of this circuit, 1 min between rounds". */
export function withoutPause(text: string): string {
  const parts = text
    .replace(/^(?:(?:a|of|de)\s+)?(?:this|este)\s+circuito?(?!\p{L})/iu, '')
    .split(/(?=[,;():](?:\s|$))/);
  const end = parts.findLastIndex((part) => {
    const said = part.replaceAll(/^[\s,;():]+|[\s():]+$/g, '');
    return said && !(readPauseForAll(said) ?? readRests(said));
  });
  return parts.slice(0, end + 1).join('');
}

/** The seconds of "Rest a minute between sets" and "2 min for everything". */
export function readPauseForAll(line: string): number | undefined {
  const said = line
    .replace(NO_REST, '')
    .replace(/^(?:(?:with|about|around|roughly|con|unos)\s+)+/i, '')
    .replace(/^(?:resting|descansando)\s+/i, 'rest ')
    // "Min rest between sets"
    .replace(/^(?=min(?:ute)?\s+rest\s)/i, '1 ');
  const [, amount, unit] = PAUSE_FOR_ALL.exec(said) ?? PAUSE_BEHIND.exec(said) ?? [];
  if (!unit) return undefined;
  return (toCount(amount) || Number(amount) || 1) * (/^m/i.test(unit) ? 60 : 1);
}

export interface Rest {
  seconds: number;
  /** The exercises that it is for. Without them it is for all others. */
  names: string | null;
}

/** "Rest 2 min", "take 2 min between …" and "3 min on the deadlifts, 90 s on everything else" */
const SAYS_REST =
  /(?<!\p{L})(?:rest|descans[oae]s?)(?!\p{L})|^\d[^,]*\s(?:on|for|en|para)\s[^,]*,\s*\d.*\s(?:everything\s+else|others|lo\s+dem[aá]s)\W*$|^(?:take|leave|have|toma|deja)\s.*\d.*\s(?:between|entre)\s/iu;

/** "90 s except squats: 3 min" and "90 s, on squats 3 min" */
const EXCEPT =
  /(?:(?<![\s,(])[\s,(]+(?:except|excepto|salvo)(?:\s+(?:for|on|en|para))?|,\s+(?:for|on|en|para))\s+(?:(?:the|la|el|los|las)\s+)?(\D+?)[\s:(,-]+(\d[^,;()]*)\)?$/i;

/** "Rest 2-3 min on squats, 90s on the rest", "Take 2 min between the big lifts" and "Rest: 90 s" */
export function readRests(written: string): Rest[] | undefined {
  const line = written.replace(EXCEPT, ', $2 on $1');
  if (!SAYS_REST.test(line) || /\dx\d/i.test(line)) return undefined;
  const rests = line.split(/\s*[,;]\s*|\s+(?:and|y|\/)\s+(?=\d)/).map((part, index): Rest | undefined => {
    const read = readSets(
      index === 0 && !/^\d+\s*\p{L}+\s+(?:on|for|en|para)\s/iu.test(part) ? part : `rest ${part}`,
      PLAIN_READING,
      1,
    );
    const names = read.left
      .join(' ')
      .replace(/^(?:take|leave|have|toma|deja)\s+/i, '')
      .replace(/^\W*(?:(?:and|y)\s+(?:repeat|repite|repetir)\b|(?:on|for|after|in|en|para|tras)\s+)/i, '')
      .replace(/(?:[\s.!]|\sx+$)+$/i, '')
      .replace(/^(?:(?:between|entre)\s+(?:sets|series)\s+)?(?:(?:on|for|after|in|en|para|tras)\s+)?/i, '')
      .replace(/^(?:the\s+)?deads$/i, 'deadlifts');
    const isForOthers =
      /^(?:the\s+)?(?:rest|else|others?|everything(?:\s+else)?|(?:the\s+)?(?:isolation|accessor(?:y|ies))(?:\s+\w+)?|(?:los\s+)?accesorios|all(?:\s+others?)?|throughout|always|siempre|el resto|lo dem[aá]s|los dem[aá]s|todo)?$/i.test(
        names,
      );
    return read.rest && read.sets.length === 0
      ? { seconds: read.rest, names: isForOthers ? null : names }
      : undefined;
  });
  return rests.every((rest) => rest !== undefined) ? rests : undefined;
}

const OF_ROUNDS = /\d.*\b(?:between|entre)\s.*\b(?:rounds?|rondas?|vueltas?)\b/i;
/** "30 s of work and 15 s of rest, 2 min between rounds" */
export const readPauseBetweenRounds = (line: string): number | undefined =>
  line
    .split(/\s*[,;()]\s*|\.\s+/)
    .map((part) => (OF_ROUNDS.test(part) ? readPauseForAll(part) : undefined))
    .find(Boolean);

/** "Boot camp, 3 rounds, 1 min rest" */
export const readPauseOfRounds = (line: string): number | undefined =>
  readPauseBetweenRounds(line) ??
  line
    .split(/\s*[,;()]\s*/)
    .map((part) => readPauseForAll(part) ?? readRests(part)?.[0]?.seconds)
    .find(Boolean);

const PLAIN_READING: Reading = {
  pick: (low) => low,
  swapsManySets: true,
  offersChoice: true,
  weightUnit: 'KG',
};
