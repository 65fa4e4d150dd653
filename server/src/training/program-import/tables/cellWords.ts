/*
 * Judges a text by its wording alone, in English and Spanish: whether it begins a day or a week,
 * or speaks of sets. WEEKDAY is the source of a pattern and is built into both DAY and
 * ONLY_WEEKDAY, so a change to it moves beginsDay and isWeekday together. The tested patterns have
 * no g flag, so one call leaves no position behind for the next.
 */
import { anyOf } from '@corvanta/shared/src/text/anyOf';
import { EASIER } from '../values/readWeightChange.ts';

/** "Mar" and "dom" begin other words, too. */
export const WEEKDAY = anyOf`
  (?:mon|tues?|weds?|wednes|thu(?:rs?)?|fri|sat(?:ur)?|sun)(?:days?)?
  lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?
  (?:lun|mar|mi[eé]|jue|vie|s[aá]b|dom)(?=\s*(?:[.:,/)-]|$)|\s+y\s|\s+\d[\d.,]*\s*(?:km?|m|min|x)\b)
`;
/**
 * The lookahead keeps "Monster walk" from passing as "Mon". The last form takes a weekday in
 * brackets behind a title, as in "Legs (Mon)".
 */
const DAY = new RegExp(
  String.raw`^(?:(?:${WEEKDAY}(?![a-z])|(?:(?:day|workout|session|d[ií]a|sesi[oó]n|entreno|entrenamiento)\s*#?(?:\d|[a-f])|d\d)\b)|.{2,40}\(\s*${WEEKDAY}[^)]*\)\W*$)`,
  'iu',
);
const ONLY_WEEKDAY = new RegExp(String.raw`^(?:${WEEKDAY}|d(?:ay|[ií]a)\s*\d)$`, 'i');
const DAY_WORDS = new RegExp(
  `^${anyOf`
    push|pull|legs?|lower|upper|full|body|chest|back|arms?|shoulders?|delts|biceps|triceps|bis?|tris?|core|abs
    glutes?|hams?|hamstrings|quads|cardio|conditioning|gym|home|casa|gimnasio
    strength|power|hypertrophy|heavy|light|rest|off|active|recovery|day|workout|session|and|a|b|c|d|\d
    empuj[ea]r?|tir[oó]n|tracci[oó]n|jal[oó]n|piernas?|torso|tren|superior|inferior|cuerpo|completo
    pecho|espalda|brazos?|hombros?|b[ií]ceps|tr[ií]ceps|abdomen|gl[uú]teos?|femorales|cu[aá]driceps|gemelos
    fuerza|potencia|hipertrofia|pesad[oa]|liger[oa]|descanso|libre|activo|recuperaci[oó]n
    d[ií]a|entreno|sesi[oó]n|y|de
  `}$`,
  'i',
);
const MOST_WORDS = 6;

/** "Mon" or "Day 2", and nothing more. */
export const isWeekday = (text: string) => ONLY_WEEKDAY.test(text.trim());

/** "Monday: legs", "Day 1" and "Push" */
export function beginsDay(text: string): boolean {
  if (DAY.test(text)) return true;
  // DAY_WORDS holds "rest" and single digits, so "Rest 2" and "3" would pass below. "Rest day"
  // still does.
  if (/^\d+(?:-\d|\s*['"])|^(?:rest|descanso)\W+\d/i.test(text) || !/\p{L}/u.test(text)) return false;
  const words = text.match(/[\p{L}\d]+/gu) ?? [];
  // One unknown word is enough to refuse: "Upper A (heavy)" is a day, "Leg press" is not.
  return words.length <= MOST_WORDS && words.every((word) => DAY_WORDS.test(word));
}

/**
 * A phase or block needs its weeks beside it: "Block 2: 4 weeks" matches, "Block 2" alone does
 * not.
 */
const BEGINS_WEEK = new RegExp(
  anyOf`
    ^(?:(?:cycle|block|training)\s+)?(?:week|wk|w(?=\d)|semana|sem(?=\.?\s*\d))s?\.?\s*#?(?:\d|one|two|three|four|uno|dos|tres|cuatro)
    ^(?:phase|block|month|fase|bloque|mes)\s*\d.*\d\s*(?:weeks|semanas)
    ^\p{L}[^()\d:]{2,30}\d?\s*[:,(-]\s*(?:weeks?|wks?|semanas?)\s*\d
  `,
  'iu',
);
/** "Week 3 (deload)", "Semana 2" and "Phase 1 (weeks 1-4)" */
export const beginsWeek = (text: string): boolean => BEGINS_WEEK.test(text);

/**
 * Apart from the timed form, these match anywhere in a text. "30 s plank" is work, while "30 s
 * rest" is only a pause.
 */
export const HAS_SETS = new RegExp(
  anyOf`
    \dx(?:\d|amrap|m[aá]x|fail|(?:al )?fallo|body|bw)
    \d\s*(?:sets?|series?|reps?|repeticiones|mins?|minutos?|km?|miles?|h|hours?|horas?)\b
    (?:kgs?|lbs?|%)\s*x\s*\d
    ^\d+\s*(?:s|secs?|seconds?|seg|")\s+(?!rest|pause|hold|off|on\b|descanso|between|entre)[a-z]{3}
    \d\s*@\s*\d|\d\s*\/\s*\d
  `,
  'i',
);
/** "3x8 60 kg, rest 2 min" */
export const saysOnlySets = (text: string): boolean =>
  /\d/.test(text) &&
  (text.match(/\p{L}+/gu) ?? []).every((word) =>
    /^(?:x|sets?|series?|of|de|reps?|kgs?|lbs?|kilos?|rest|descanso|s|secs?|seg|mins?|m|km|rpe|rir|amrap|max|bw|each|per|side|leg|cada|lado|pierna)$/i.test(
      word,
    ),
  );

/** "Deload" and "(easy week)" */
export const IS_EASIER = new RegExp(String.raw`^\(?(?:an?\s+|una\s+)?${EASIER}(?!\p{L})`, 'iu');
