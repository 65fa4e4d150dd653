/**
 * Splits a sentence that gives amounts for several weeks into one "Week n: amount" line for each.
 * partWeeks first names weeks counted as "1ª", then cuts the sentence at commas and joining words,
 * and readPart looks for a week and an amount in every piece. An ordinal's place in this list,
 * plus one, is its week.
 */
const ORDINALS: readonly RegExp[] = [
  /^(?:this|first|1st|esta|primera)$/i,
  /^(?:next|second|2nd|segunda|pr[oó]xima)$/i,
  /^(?:third|3rd|tercera)$/i,
  /^(?:fourth|4th|cuarta)$/i,
  /^(?:fifth|5th|quinta)$/i,
  /^(?:sixth|6th|sexta)$/i,
];
/**
 * These must be the words that ORDINALS knows: one missing there would give week 0, and readPart
 * would drop the part.
 */
const ORDINAL =
  'this|first|1st|next|second|2nd|third|3rd|fourth|4th|fifth|5th|sixth|6th|esta|primera|segunda|pr[oó]xima|tercera|cuarta|quinta|sexta';
const LEAD = String.raw`(?:(?:in|on|for|the|en|la)\s+)*`;
/**
 * The words behind the number are taken as late as possible, so "3 rounds first week" gives "3
 * rounds" and leaves "first" to the ordinal.
 */
const AMOUNT = String.raw`(?:\p{L}+\s+)?\d+(?:[.,]\d+)?(?:\s*\p{L}+){0,2}?`;

/** "3 rounds first week", "8 next week" and "9 in week 3" */
const AMOUNT_FIRST = new RegExp(
  String.raw`^(${AMOUNT})\s+${LEAD}(?:(${ORDINAL})\s+(?:we?e?k|one|semana)|(?:we?e?k|semana)\s*(\d{1,2}))$`,
  'iu',
);
/** "La primera semana 3 vueltas", and then "la segunda 4" */
const WEEK_FIRST = new RegExp(
  String.raw`^${LEAD}(${ORDINAL})(?:\s+(?:we?e?k|one|semana))?[:,]?\s+(${AMOUNT})$`,
  'iu',
);
const ONLY_NUMBER = /^\d+(?:[.,]\d+)?$/;
const BETWEEN = /\s*[,;]\s*(?:(?:and|then|y|luego)\s+)?|\s+(?:and|then|y|luego)\s+/iu;

function readPart(part: string) {
  const [, first = '', ordinal, number] = AMOUNT_FIRST.exec(part) ?? [];
  const [, named = '', behind = ''] = first ? [] : (WEEK_FIRST.exec(part) ?? []);
  const week = number ? Number(number) : ORDINALS.findIndex((one) => one.test(ordinal ?? named)) + 1;
  const amount = first || behind;
  return week > 0 && amount ? [{ week, amount }] : [];
}

const COUNTED =
  /(?<!\d)(\d)\s*ª(?:\s*(y|a|-)\s*(?:la\s+)?(\d)\s*ª)?(?:\s+semanas?)?:?(?:\s+a(?=\s+\d))?(?=\s)/giu;

/** "1ª y 2ª a 8 repeticiones, 3ª y 4ª a 6" counts weeks. */
function nameCounted(sentence: string): string {
  // One match may be any ordinal, so two are needed: "1ª semana 8, 2ª semana 6" becomes "semana 1:
  // 8, semana 2: 6".
  const isOfWeeks = /semana/i.test(sentence) && (sentence.match(COUNTED) ?? []).length > 1;
  return isOfWeeks
    ? sentence.replaceAll(COUNTED, (_all, first, sign = '', last = '') =>
        last ? `semanas ${first} ${sign} ${last}:` : `semana ${first}:`,
      )
    : sentence;
}

/** "RPE 7 this week, 8 next week" is a line for each of them. */
export function partWeeks(written: string): string[] {
  const sentence = nameCounted(written);
  const parts = sentence
    .trim()
    .replace(/[.!]+$/, '')
    .split(BETWEEN);
  const said = /we?e?k|semana/i.test(sentence) ? parts.flatMap(readPart) : [];
  const [first] = said;
  const areInOrder = said.every(({ week }, index) => index === 0 || week > (said[index - 1]?.week ?? 0));
  // One unread piece, or a week that repeats or goes back, keeps the sentence whole, though with
  // its counted weeks already renamed.
  if (!first || said.length < 2 || said.length < parts.length || !areInOrder) return [sentence];
  // The unit is often said once.
  return said.map(({ week, amount }) => {
    // After "RPE 7", a bare "8" takes the place of the 7 and gives "RPE 8". After "squat 5 reps",
    // "6 reps" only borrows the leading word and gives "squat 6 reps".
    const [name = ''] = (/^\d/.test(amount) && /^\p{L}+\s+/u.exec(first.amount)) || [];
    const whole = ONLY_NUMBER.test(amount)
      ? first.amount.replace(/\d+(?:[.,]\d+)?/, amount)
      : `${name}${amount}`;
    return `Week ${week}: ${whole}`;
  });
}
