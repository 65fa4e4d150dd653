// What a week, or a day, says of the others.

/** "Same as week 1" */
export const SAME =
  /^(?:the\s+)?(?:same(?:\s+as|\s+like)?|(?:igual|lo mismo)(?:\s+que)?(?:\s+(?:la|el))?|repeat|repetir|like|as(?=\s+(?:in\s+)?(?:week|wk|day|mon|tue|wed|thu|fri|sat|sun)))\s*(.*)$/i;

/** "Upper: same as Monday" */
export const SAME_BEHIND = /\s*[:,(-]\s*(?:same|igual|lo mismo|repeat)\s.*$/i;

/** "Deload, drop the weights by 10%" is called a deload. */
export const EASIER_BY =
  /(?:[\s,;(]+(?:drop|reduce|lower|cut|take|remove|quita|baja|back|at|al|rpe|rir)(?!\p{L})\D*)?[\s,;:(]+-?\d.*$/iu;
/** "Weeks 1-2 as written" and "weeks 1-2: follow the plan as written" */
export const AS_WRITTEN =
  /^(?:(?:is|are|(?:do|follow)\s+(?:it|(?:this|the)(?:\s+(?:plan|program(?:me)?|workouts?))?)|sigue\s+el\s+plan)\s+)?(?:as\s+(?:written|above|it\s+is|planned)|tal\s+cual|como\s+est[aá])(?!\p{L})/iu;
/** "Week 6: test your maxes" */
export const TEST_WEEK =
  /(?<!\p{L})(?:tests?|testing|max(?:es)?|max\s+out|new\s+1\s?rm|openers?|m[aá]ximos|prueba)(?!\p{L})/iu;
/** "Week 7 off" and "race week", but not "rest 90 s between sets" */
export const OTHER_WEEK =
  /(?<!\p{L})(?:races?|meet|competition|holidays?|vacation|travel(?:ling)?|carrera|vacaciones|competici[oó]n)(?!\p{L})|^\W*(?:(?:full|complete|active|no|week)\s+)*(?:rest|off|training|descanso|libre)(?!\p{L}|\s+(?:\d|between|entre|de\s+\d))/iu;
/** "Weeks 3-4: use the 20 kg" asks for the same exercises. */
export const USES = /^(?:use|try|go\s+for|usa|prueba)\s/i;

/** "+5 kg" and "add 1 set" begin at the week before. */
export const ADDED =
  /^(?:[+-]|add(?:\s+another)?|plus|minus|sube(?:\s+otros)?|suma|a[nñ]ade)\s*\d+(?:[.,]\d+)?\s*(?:kgs?|kilos?|lbs?|pounds?|%|sets?|series?)(?:\s\D*)?$/i;
/** "After two weeks do 4 rounds" */
export const LATER = /^(?:after|from|tras|despu[eé]s\s+de|a\s+partir)\s.*\b(?:weeks?|semanas?)\b/i;
/** "Same as week 1" and "add a set" */
export const AS_BEFORE =
  /^\W*(?:the\s+)?(?:same|igual|lo mismo|repeat|repetir|as\s+(?:in\s+)?(?:week|wk)|(?:add|drop|remove|a[nñ]ade|suma|quita)\s+(?:\d|one|una?)\s+(?:sets?|series?))\b/i;
/** "5 sets instead of 4" */
export const COMPARES =
  /(?<!\p{L})(?:instead|same|more|less|than|keep|(?:per|each)\s+week|igual|mism[ao]s?|m[aá]s|menos|en\s+vez)(?!\p{L})/iu;
/** "Week 4: 2 kg more" asks for no further sets of the exercise above. */
export const OF_WEEKS = /\b(?:weeks?|semanas?)\b/i;
/** "For 6 weeks", and nothing more */
export const SPAN = /^(?:for|durante)?\s*\S+\s+(?:weeks|semanas)\W*$/i;
/** "The first exercise of each day" and "the main lift each day" */
export const OF_EACH_DAY =
  /\s+(?:(?:of|in|on|from|de|en)\s+)?(?:each|every|the|cada|la|el)\s+(?:days?|workouts?|sessions?|routines?|d[ií]as?|rutinas?|entrenos?|entrenamientos?|sesi[oó]n)\W*$/iu;
