/** Descriptions that open something hidden, and the word that the answer has for it. */
const SECRET_WORDS: readonly [description: RegExp, easterEgg: string][] = [
  [/\b(poop|drop a log)\b/i, 'poop'],
  [/\b(secret agent|top secret)\b/i, 'secret'],
  [/\b(tesmara|my gym era)\b/i, 'tesmara'],
  [/\bget schwifty\b/i, 'schwifty'],
];

export const findSecret = (text: string): string | undefined =>
  SECRET_WORDS.find(([description]) => description.test(text))?.[1];
