const GLITCHES = '#%&$@?/<>=+*';

/** A label on its way from noise to text, `done` of it readable from the left. Blanks stay blank. */
export const decodeLabel = (label: string, done: number, random: () => number): string =>
  label.replace(/[^ ]/g, (character, index: number) =>
    index < done * label.length ? character : GLITCHES.charAt(Math.floor(random() * GLITCHES.length)),
  );
