import type { RequestWords } from './words/readRequestWords.ts';

/** Where a part was taken out of a text, two spaces are left. */
const FOR_PAIN = [
  // "Shoulder rehab", "neck pain relief", "fix my pelvic tilt"
  /\b(?:relief|reliev\w+|rehab\w*|prehab|healing|fix|get rid of|recover from)\b|\bweak\s{2,}/,
  // "Something for my bad back", "help my sore knee"
  /\b(?:exercises?|something|anything|stretches|moves|routine|help)(?: (?:for|with|against|me|my|the|a|an|left|right|bad|sore|stiff))*\s{2,}/,
  // "Exercises for my knee, it hurts", "exercises against pain"
  /\bexercises? (?:for|to|against)(?: the| my)? (?:pain|knees?|ankles?|neck|elbows?|wrists?)\b/,
  // "Tennis elbow exercises"
  /(?:\s{2,}|\bpain *,? *)(?:exercises|stretches|routine)\b/,
  // "Lower back pain, want to strengthen it"
  /\bstrengthen (?:it|them)\b|\bmake (?:it|them) strong/,
  // "Sciatica, what can I do?", "my back hurts, something for it"
  /(?<!\bgym\b.*)\b(?:what (?:can|should) i do(?: today| now)?|(?:to|that) helps?(?: it)?|for it) *(?:$|[,.;!?])/,
];

const SHORT_MINUTES = 30;
export const hasWeights = ({ gymChoice = 'gym', customEquipment = [] }: RequestWords['wishes']) =>
  gymChoice !== 'bodyweight' &&
  (gymChoice !== 'custom' || customEquipment.some((code) => !/^(?:EXERCISE_MAT|CHAIR|TOWEL)$/.test(code)));

/**
 * Whoever tells in a few minutes' wish of nothing but a stiff neck or an aching back has them from sitting or work. Who
 * has a mat and a sore back wants to lie on the one for the other.
 */
const isAching = (text: string, injuries: readonly string[], wishes: RequestWords['wishes']) => {
  const isLower = injuries.includes('Lower back pain') || injuries.includes('Abdominal strain');
  return (
    (wishes.durationMinutes ?? 0) <= SHORT_MINUTES &&
    (isLower || injuries.some((name) => /^(?:Neck|Upper back)/.test(name))) &&
    (/\b(?:kill(?:s|ing)|ach(?:es?|ing|y)|stiff|tight|all day|every day|(?:from|at) work|my job)\b/.test(
      text,
    ) ||
      (isLower ? !hasWeights(wishes) : /\b(?:pain|sore|hurts?)\b/.test(text)))
  );
};

/** Whether somebody with pain asks for what helps against it, and for nothing else. */
export function wantsRelief(
  said: string,
  injuries: readonly string[],
  { wishes }: Pick<RequestWords, 'wishes'>,
  isInGym: boolean,
): boolean {
  const text = said.toLowerCase();
  return (
    // Without weights, strength is what helps as well.
    (!wishes.goal || (wishes.goal === 'strength' && !hasWeights(wishes))) &&
    !wishes.cardio &&
    wishes.grouping !== 'circuits' &&
    (FOR_PAIN.some((asked) => asked.test(text)) || (!isInGym && isAching(text, injuries, wishes)))
  );
}
