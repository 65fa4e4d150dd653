import { findCalled, mayNeed } from './findCalled.ts';

/** What exercises are called in common, and the codes of what they need or train. */
const GEAR: readonly (readonly [called: RegExp, code: RegExp])[] = [
  [/^(?:machines?|m[aá]quinas?)$/i, /MACHINE/],
  [/^(?:cables?|poleas?)$/i, /CABLE/],
  [/^(?:dumbbells?|dbs?|mancuernas?)$/i, /DUMBBELLS/],
];
const MUSCLES: readonly (readonly [called: RegExp, code: RegExp])[] = [
  [/^b[ií]ceps?$/i, /BICEPS_BRACHII|BRACHIALIS/],
  [/^tr[ií]ceps?$/i, /TRICEPS/],
  [/^(?:arms?|brazos?)$/i, /BICEPS_BRACHII|BRACHIALIS|TRICEPS/],
  [/^(?:abs|core|abdominal(?:es)?|abdomen)$/i, /ABDOMINIS|OBLIQUES/],
  [/^(?:calf|calves|gemelos?)$/i, /GASTROCNEMIUS|SOLEUS/],
  [/^(?:shoulders?|delts?|hombros?)$/i, /DELTOID/],
];
/** Whether it's done with a barbell, or may be: "row" is, and "DB row" isn't. */
export function takesBarbell(exercise: string): boolean {
  return !findCalled(exercise) || [exercise, `Barbell ${exercise}`].some((one) => mayNeed(one, /^BARBELL$/));
}
const NOUN = /\s+(?:exercises?|lifts?|moves?|movements?|stuff|work|ones|ejercicios?)$/i;

/** Whether "the machines" and "biceps" mean an exercise. Undefined for names of single ones. */
export function isOfKind(exercise: string, called: string): boolean | undefined {
  const word = called.replace(/^(?:the|all|los|las|el|la)\s+/i, '').replace(NOUN, '');
  const [, gear] = GEAR.find(([words]) => words.test(word)) ?? [];
  const [, muscle] = MUSCLES.find(([words]) => words.test(word)) ?? [];
  if (!gear && !muscle) return undefined;
  const { exerciseTypeCode, exerciseMuscles } = findCalled(exercise) ?? {};
  // Who runs trains the calves, and nobody means that.
  if (!exerciseTypeCode?.includes('REPS')) return false;
  return gear
    ? mayNeed(exercise, gear)
    : (exerciseMuscles ?? []).some(({ muscleCode, isPrimary }) => isPrimary && muscle?.test(muscleCode));
}
