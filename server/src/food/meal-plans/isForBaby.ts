import { phrase } from '@corvanta/shared/src/localization/phrase';

const CARRIED =
  /\b(?:pregnan\w*|(?:breast ?)?feeding|nursing|embaraz\w*|amamant\w*|lactancia|doy (?:el )?pecho)\b/i;
const BABY = '(?:bab(?:y|ies)|newborns?|infants?|beb[eé]s?|lactantes?|reci[eé]n nacid[oa]s?)';
/** In months. Older children eat with the family. */
const AGE = '(?:\\d|1[0-2]|(?!eighteen|twenty)\\p{L}+)';
const EATS = [
  // "Meals for my little baby", and not for the baby shower
  String.raw`(?<!\p{L})(?:for|para) (?:(?:my|our|the|an?|mi|el|la|una?|nuestr[oa]) )?(?:(?!with)\p{L}+ )?${BABY}(?!\p{L})(?! (?:shower|spinach|carrot|potato|corn|greens|kale))`,
  String.raw`(?<!\p{L})${BABY} (?:can|may|must|needs?|eats?|likes?|loves?|hates?|is|has|tiene|puede|come|no)(?!\p{L})`,
  String.raw`(?<![\p{L}\d])${AGE}[- ]?months?[- ]old(?!\p{L})`,
  String.raw`(?<!\p{L})(?:hij|ni[ñn]|niet|beb|peque)\p{L}*(?: \p{L}+)? de ${AGE} mes(?:es)?(?!\p{L})`,
  String.raw`(?<!\p{L})(?:weaning|baby food|papillas?)(?!\p{L})`,
].map((words) => new RegExp(words, 'iu'));

/** Whether meals are for somebody in their first year, who can die of honey and choke on nuts. */
export const isForBaby = (wish: string): boolean =>
  !CARRIED.test(wish) && EATS.some((words) => words.test(wish));

export const NOTHING_FOR_BABY = phrase(
  'I can’t say what a baby should eat. Please ask your doctor or midwife.',
);
