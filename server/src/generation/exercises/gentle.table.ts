import type { Lines } from './findInLines.ts';

/** For whoever is tired, ill or hungover: it moves all of the body, and leaves nobody out of breath. */
export const EASY: Lines = [
  ['CAT.COW', 'SHOULDER.ROLLS'],
  ['CHAIR.SQUAT'],
  ['INCLINE.PUSH-UP', 'WALL.PUSH-UP'],
  ['GLUTE.BRIDGE', 'STANDING.GLUTE.KICKBACK'],
  ['BIRD.DOG', 'HIP.CIRCLES'],
  ['HIP.FLEXOR.STRETCH', 'STANDING.QUAD.STRETCH'],
  ['CHILDS.POSE', 'UPPER.BACK.STRETCH'],
];

/** What keeps people on their feet: chairs, one leg and the toes, with a hand on something steady, and light arms. */
export const STEADY: Lines = [
  ['CHAIR.SQUAT'],
  ['BODYWEIGHT.CALF.RAISE'],
  ['WALL.PUSH-UP'],
  ['STANDING.HIP.ABDUCTION'],
  ['BAND.ROW', 'DUMBBELL.ROW', 'DOORWAY.ROW'],
  ['STANDING.GLUTE.KICKBACK'],
  ['RESISTANCE.BAND.SHOULDER.PRESS', 'DUMBBELL.SHOULDER.PRESS', 'MARCHING.IN.PLACE'],
];

/** In an armchair or a wheelchair: nobody stands up. */
export const IN_CHAIR: Lines = [
  ['LEG.RESISTED.BICEPS.CURL'],
  ['ANKLE.CIRCLES'],
  ['SHOULDER.ROLLS'],
  ['UPPER.BACK.STRETCH'],
  ['NECK.STRETCH'],
  ['WRIST.CIRCLES'],
];

/** After a birth the middle grows together from the inside, so nothing presses it out. */
export const AFTER_BIRTH_MOVES: Lines = [
  ['BELLY.BREATHING'],
  ['GLUTE.BRIDGE', 'STANDING.GLUTE.KICKBACK'],
  ['BIRD.DOG', 'WALL.SLIDE'],
  ['PELVIC.FLOOR.SQUEEZE'],
  ['BAND.ROW', 'CHAIR.SQUAT'],
  ['CLAMSHELL', 'STANDING.HIP.ABDUCTION'],
  ['CAT.COW', 'UPPER.BACK.STRETCH'],
];
