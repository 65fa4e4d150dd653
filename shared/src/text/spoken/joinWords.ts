/** Lets these phrases pass as one word each, so that nothing inside them is read by itself. `partWords` undoes it. */
export const joinWords = (text: string, phrases: readonly string[]): string =>
  phrases.reduce(
    (joined, phrase) => joined.replaceAll(` ${phrase} `, ` ${phrase.replaceAll(' ', '_')} `),
    ` ${text} `,
  );

export const partWords = (text: string): string => text.replaceAll('_', ' ').replace(/\s+/g, ' ').trim();
