const NUMBER_AND_WEIGHT = String.raw`(\d+(?:[.,]\d+)?)\s*(kgs?|kilos?|lbs?|pounds?|%)`;
/** In which units anything grows. */
export const STEP_UNIT = String.raw`(?:rpe(?:\s+points?)?|sets?|series?|rounds?|rondas?|vueltas?|kgs?|kilos?|lbs?|pounds?|%|km?|kilomet(?:re|er)s?|kil[oó]metros?|mi(?:les?)?|millas?|met(?:re|er|ro)s?|min(?:ute|uto)?s?|m|sec(?:ond)?s?|seg(?:undo)?s?|s|rep(?:etition)?s?|repetici[oó]n(?:es)?)(?![\p{L}\d])`;
const NUMBER_AND_UNIT = String.raw`(\d+(?:[.,]\d+)?)\s*(${STEP_UNIT})`;
/** "+2.5 kg each week" and "add 5 lb every session", which is no weight to begin with. */
export const STEP_EACH_TIME = new RegExp(
  String.raw`(?:(?:\+|\b(?:add|increase(?:\s+by)?|up|sube|suma|a[nñ]ade)\b)\s*${NUMBER_AND_UNIT}?|\b${NUMBER_AND_WEIGHT})\s*(?:(?:more\s*)?(?:each|per|every|a|/|cada|por)\s*(?:(2|3|two|three|other|second|dos|tres)\s+)?(weeks?|wk|session|workout|time|semanas?|sesi[oó]n|entreno)|(weekly))\b`,
  'iu',
);
