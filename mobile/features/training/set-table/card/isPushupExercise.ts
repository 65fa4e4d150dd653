const PUSHUP = /\bpush\s?ups?\b/;

/** Whether a code or a name means a push-up of any kind. */
export const isPushupExercise = (...texts: readonly (string | null | undefined)[]) =>
  texts.some((text) => text && PUSHUP.test(text.toLowerCase().replaceAll(/[_-]+/g, ' ')));
