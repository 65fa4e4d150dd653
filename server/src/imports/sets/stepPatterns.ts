const NUMBER = String.raw`\d+(?:[.,]\d+)?`;
const WEIGHT_UNIT = '(?:kgs?|kilos?|lbs?|pounds?|%)';
/** How far, how long and how often something is done. */
export const AIM_UNIT = String.raw`(?:km?|kilomet(?:re|er)s?|kil[oó]metros?|mi(?:les?)?|millas?|met(?:re|er|ro)s?|min(?:ute|uto)?s?|m|sec(?:ond)?s?|seg(?:undo)?s?|s|rep(?:etition)?s?|repetici[oó]n(?:es)?)(?![\p{L}\d])`;
/** In which units anything grows. */
export const STEP_UNIT = String.raw`(?:(?:rpe(?:\s+points?)?|sets?|series?|rounds?|rondas?|vueltas?|kgs?|kilos?|lbs?|pounds?)(?![\p{L}\d])|%|${AIM_UNIT})`;
/** "Until you hit 15", "up to 100 kg", "max 70 kg" and "hasta llegar a 1 min" */
export const STEP_LIMIT = String.raw`[\s,.;(]*(?<!\p{L})(?:until|till|up\s+to|max(?:imum)?(?:\s+of)?|stop\s+at|no\s+more\s+than|hasta|m[aá]x(?:imo)?(?:\s+de)?)\s+(?:(?:you(?:['’]re)?|we(?:['’]re)?|it|hit|reach(?:es)?|get|to|do|are|is|at|llegar|llegues|llegas|lleguemos|alcanzar|alcances|hacer|hagas|sean|las|los|a)\s+)*(?<most>${NUMBER})(?![\d:]|[.,]\d|\s*x\s*\d)(?:\s*(?<mostUnit>${STEP_UNIT}))?`;
/** "+2.5 kg each week", "add 5 lb every session" and "-10 s rest each week", which is no weight to begin with. */
export const STEP_EACH_TIME = new RegExp(
  String.raw`(?:(?:\+|\b(?:add|increase(?:\s+by)?|up|sube|suma|a[nñ]ade)\b|(?<fewer>(?<![\p{L}\d])-(?=\d)))\s*(?<signed>${NUMBER})\s*(?<signedUnit>${STEP_UNIT})?(?<rest>\s+(?:rest|descanso))?|\b(?<plain>${NUMBER})\s*(?<plainUnit>${WEIGHT_UNIT}))\s*(?:(?:more\s*)?(?:each|per|every|a|/|cada|por)\s*(?:(?<count>2|3|two|three|other|second|dos|tres)\s+)?(?<each>weeks?|wk|session|workout|time|semanas?|sesi[oó]n|entreno|(?<weekday>(?:mon|tues|wednes|thurs|fri|satur|sun)days?|lunes|martes|mi[eé]rcoles|jueves|viernes|s[aá]bados?|domingos?))|(?<weekly>weekly))\b(?:${STEP_LIMIT})?`,
  'iu',
);
