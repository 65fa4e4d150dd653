import type { MealLanguageId } from '../types.ts';

const MONTH =
  '(?:jan(?:uary)?|feb(?:ruary)?|march|apr(?:il)?|may|june?|july?|aug(?:ust)?|sept?(?:ember)?|oct(?:ober)?|nov(?:ember)?|dec(?:ember)?)';
const WEEKDAY = '(?:mon|tues|wednes|thurs|fri|satur|sun)day';
const HOUR = '(?:[01]?\\d|2[0-4]|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve)';
const PART = '(?:this|in the|yesterday|on \\w+day) (?:morning|afternoon|evening)|at night|tonight';
const COUNT = '(?:\\d+|two|three|four|five|six|seven|eight|nine|ten|dozen)';

const MES = '(?:enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre)';
const DIA = '(?:lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bado|domingo)';
const HORA = '(?:[01]?\\d|2[0-4]|una|dos|tres|cuatro|cinco|seis|siete|ocho|nueve|diez|once|doce)';
const PARTE = '(?:de|por|en) la (?:ma[nñ]ana|tarde|noche)|del mediod[ií]a';
const CUENTA = '(?:\\d+|dos|tres|cuatro|cinco|seis|siete|ocho|nueve|diez)';

const anyOf = (...patterns: string[]) =>
  new RegExp(`(?<![\\p{L}\\d.,])(?:${patterns.join('|')})(?![\\p{L}\\d%])`, 'giu');

/** When something was eaten, and how many there were in all: numbers that are no amounts. */
export const NO_AMOUNTS: Record<MealLanguageId, RegExp> = {
  en: anyOf(
    `(?:at |around |about |by )?(?:half|quarter|ten|twenty|five) (?:past|to) ${HOUR}(?: (?:${PART}))?`,
    `(?:at |around |about |by )?(?:\\d{1,2}:[0-5]\\d(?: ?[ap]\\.?m\\.?)?|\\d{1,2} ?(?:[ap]\\.?m\\.?|o['’]?clock))(?: (?:${PART}))?`,
    `at (?:about |around )?${HOUR}(?: (?:${PART}))?(?! ?(?:g|kg|ml|l|oz|kcal|cal|calories|slices?|cups?|pieces?)\\b)`,
    `at (?:least|most)|${HOUR} (?:${PART})`,
    `(?:on |last |this )?${WEEKDAY}s?(?: (?:morning|afternoon|evening|night))?`,
    `on (?:the )?\\d{1,2}(?:st|nd|rd|th)?(?: of)? ${MONTH}|(?:on )?${MONTH} \\d{1,2}(?:st|nd|rd|th)?|on the \\d{1,2}(?:st|nd|rd|th)|on \\d{1,2}/\\d{1,2}`,
    `(?<=\\d )(?:out )?of (?:the|those|these|my|our) ${COUNT}|for ${COUNT} (?:people|persons|adults|of us)`,
  ),
  es: anyOf(
    `(?:a|como a|sobre|hacia) las? ${HORA}(?::[0-5]\\d| y (?:media|cuarto|\\d+)| menos cuarto)?(?: (?:${PARTE}))?`,
    `\\d{1,2}:[0-5]\\d(?: (?:${PARTE}|[ap]\\.?m\\.?))?|\\d{1,2} ?(?:[ap]\\.?m\\.?|horas)`,
    `(?:el |este )?${DIA}s?(?: pasado)?(?: (?:${PARTE}))?`,
    `(?:el )?\\d{1,2} de ${MES}`,
    `(?<=\\d )de (?:los|las|mis|esos|esas) ${CUENTA}|para ${CUENTA} personas`,
  ),
};
