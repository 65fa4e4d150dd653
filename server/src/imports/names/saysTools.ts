const TOOLS =
  /dumbbell|(?:kgs?|lbs?|kilos?)\s+(?:hand\s+)?weights|(?<!\p{L})pesas|mancuerna|kettlebell|(?<!\p{L})(?:dbs|kbs?|bells?)(?!\p{L})/iu;
/** "The 10s" are a pair of dumbbells, and "la de 8" is a kettlebell. */
const BY_WEIGHT =
  /(?<!\p{L})(?:(?:the|your)\s+\d{1,2}(?:[.,]5)?s(?!\p{L})|take\s+the\s+\d|(?:las?|tus?)\s+de\s+\d)/iu;

/** Whether a sentence speaks of what is held in the hands. */
export const saysTools = (text: string): boolean => TOOLS.test(text) || BY_WEIGHT.test(text);
