const SHORTEST = 3;
const LONGEST = 30;

/** A letter is asked for, so that no user name can be taken for a phone number. */
const RULES = {
  length: (name: string) => name.length >= SHORTEST && name.length <= LONGEST,
  characters: (name: string) => /^[a-z0-9._]*$/i.test(name),
  letter: (name: string) => /[a-z]/i.test(name),
};

/** Which of a handle's rules a text meets. */
export function validateUsername(name: string) {
  const met = { length: RULES.length(name), characters: RULES.characters(name), letter: RULES.letter(name) };
  return { ...met, allMet: met.length && met.characters && met.letter };
}

/** Typed text without what a user name may not hold. */
export const sanitizeUsername = (text: string) => text.replace(/[^a-z0-9._]/gi, '').slice(0, LONGEST);
