export const YES = /^(?:yes|yep|yeah|sure|ok|okay|please|add|do it|s[ií]|claro|va|dale|agr[eé]ga)\b/;

export const PLACES = ['first|1st|1', 'second|2nd|2', 'third|last|3rd|3'];
const PLACE = PLACES.map((words) => new RegExp(`\\b(?:${words})\\b`));

/** One of some offered things, by its place: "the second one I guess". */
export const findByPlace = <Offered>(text: string, offered: readonly Offered[]): Offered | undefined =>
  offered[PLACE.findIndex((words) => words.test(text.toLowerCase()))];
