/** What a line may say of the last sets, and nothing else. */
const WORDS =
  /^(?:(?:the|your|el|las?|los|tu|take|go|do|make|lleva|haz)|last|final|[uú]ltim[ao]s?|sets?|series?|one|of|on|in|for|to|until|as|is|are|an?|una?|de|del|en|es|al|hasta|each|every|all|everything|exercises?|lifts?|movements?|ejercicios?|tod[ao]s?|cada|un[ao]|failure|fallo|amrap|max|reps?|drop|dropsets?|please|por|favor)$/i;

/** How the last set of all exercises ends: "Last set to failure on all". */
export function readEndOfAll(line: string): 'failure' | 'dropset' | undefined {
  const words = line.match(/[\p{L}\d]+/gu) ?? [];
  const isOfAll =
    words.every((word) => WORDS.test(word)) &&
    /\b(?:last|final)\b|[uú]ltim[ao]/i.test(line) &&
    /\b(?:each|every|all|everything|tod[ao]s?|cada)\b/i.test(line);
  if (!isOfAll) return undefined;
  if (/drop/i.test(line)) return 'dropset';
  return /failure|fallo|amrap|max/i.test(line) ? 'failure' : undefined;
}
