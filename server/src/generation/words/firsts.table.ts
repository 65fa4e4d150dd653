import type { MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';

/** Steps towards what somebody can't do yet. */
export const FIRST_PULL_UP =
  /\b(?:first|learn|towards?)\b[\w ]{0,16}\b(?:pull|chin)[- ]?ups?\b|\b(?:pull|chin)[- ]?ups?\b\W+i can (?:only |just )?do (?:[0-2]|one|two|none)\b/;
export const FIRSTS: readonly (readonly [
  RegExp,
  tooHard: RegExp,
  steps: readonly string[],
  MuscleBucket[],
])[] = [
  [
    FIRST_PULL_UP,
    /^(?!.*(?:ASSISTED|NEGATIVE|SCAPULAR)).*(?:PULL|CHIN)-UP$/,
    ['BAND.ASSISTED.PULL-UP', 'NEGATIVE.PULL-UP', 'SCAPULAR.PULL-UP'],
    ['back'],
  ],
  [
    /\b(?:first|learn|towards?)\b[\w ]{0,16}\b(?<!handstand )push[- ]?ups?\b/,
    /^PUSH-UP$/,
    ['INCLINE.PUSH-UP', 'KNEE.PUSH-UP'],
    ['chest', 'arms'],
  ],
  [
    /\b(?:first|learn|towards?)\b[\w ]{0,16}\bdips?\b/,
    /^(?!NEGATIVE|ASSISTED|BENCH).*DIP$/,
    ['NEGATIVE.DIP', 'ASSISTED.DIP', 'INCLINE.PUSH-UP'],
    ['chest', 'arms'],
  ],
  [/\bplanches?\b/, /^$/, ['PSEUDO.PLANCHE.PUSH-UP', 'FROG.STAND', 'PIKE.PUSH-UP'], ['chest', 'shoulders']],
  [
    /\b(?:first|learn|towards?)\b[\w ]{0,16}\bpistols?\b/,
    /^PISTOL\.SQUAT$/,
    ['BOX.PISTOL.SQUAT', 'BODYWEIGHT.SPLIT.SQUAT', 'SINGLE.LEG.GLUTE.BRIDGE'],
    ['legs'],
  ],
  [
    /\b(?:first|learn|towards?|get|unlock|nail)\b[\w ]{0,16}\bmuscle[- ]?ups?\b|\bmuscle[- ]?ups? (?:by|training)\b/,
    /^MUSCLE-UP$/,
    ['CHEST.TO.BAR.PULL-UP', 'STRAIGHT.BAR.DIP', 'PULL-UP', 'CHEST.DIP'],
    ['back', 'core'],
  ],
];
