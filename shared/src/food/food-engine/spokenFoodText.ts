/** Words around the food: "Please add two eggs to my lunch". */
const BEFORE =
  /^(?:(?:hey|ok|okay|um|uh|please|now|and|so|then|can you|could you|would you|will you|i want to|i'd like to|i would like to|let's)[\s,]+)*(?:(?:add|log|track|put|record|write down|enter|note)\s+)?/i;
const AFTER =
  /(?:[\s,]+(?:please|thanks|thank you|to my (?:diary|log|tray|meal|breakfast|lunch|dinner|snacks?)|to the (?:diary|log|tray|meal)))+[\s.!?]*$/i;

/** The words of a spoken request that name food; empty when none do. A change keeps its verb, which says what to do. */
export function spokenFoodText(heard: string, mode: 'add' | 'change'): string {
  const text = heard.replace(/\s+/g, ' ').trim().replace(AFTER, '');
  const food = mode === 'add' ? text.replace(BEFORE, '') : text;
  return /[\p{L}\p{N}]/u.test(food) ? food.replace(/[\s.!?]+$/, '') : '';
}
