const SHORT = /^(?:RIR|RPE|WOD|AMRAP|EMOM)$/;

/** "PUSH" and "push" as "Push", and "BBB" and "WOD" as they are. */
export function capitalize(text: string): string {
  const calm = /\p{Ll}/u.test(text)
    ? text
    : text.replaceAll(/(?<= )[YEO](?= )|\p{Lu}{2,}/gu, (word) =>
        /[AEIOUYÁÉÍÓÚ]/.test(word) && !SHORT.test(word) ? word.toLowerCase() : word,
      );
  return calm.slice(0, 1).toUpperCase() + calm.slice(1);
}
