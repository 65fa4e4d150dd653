import type { Movement } from './movements.table.ts';

/** What hurts, and by which name the tables below know it. */
export const SORE_PARTS = [
  ['Shoulder', /^Shoulder/],
  ['Chest', /^(?:Chest|Abdominal)/],
  ['Hand', /^(?:Wrist|Hand)/],
  ['Elbow', /^(?:Elbow|Wrist|Hand)/],
  ['Neck', /^(?:Neck|Upper back)/],
  ['Back', /^(?:Lower|Upper) back/],
  ['Hip', /^(?:Hip|Groin)/],
  ['Hamstring', /^Hamstring/],
  ['Thigh', /^Thigh/],
  ['Knee', /^Knee/],
  ['Foot', /^(?:Ankle|Foot|Calf)/],
] as const;
export type SorePart = (typeof SORE_PARTS)[number][0];

/** What makes the sore part strong, and fills the day where much of the usual is spared. All of it is light. */
export const CARE: Readonly<Record<SorePart, readonly Movement[]>> = {
  Shoulder: ['cuff', 'rear', 'row', 'rowLying', 'hold'],
  Chest: ['rear', 'row', 'triceps'],
  Elbow: ['rear', 'row', 'straightArms', 'barRow', 'backExtension'],
  Hand: ['rear', 'row', 'hold'],
  Neck: ['rear', 'row', 'hold'],
  Back: ['legCurl', 'onAllFours', 'legExtension', 'side'],
  Hip: ['hinge', 'thrust', 'sideOfHip', 'hold'],
  Hamstring: ['sideOfHip', 'legExtension', 'backOfHip', 'hold'],
  Thigh: ['hinge', 'legCurl', 'hold'],
  Knee: ['hinge', 'sideOfHip', 'hold'],
  Foot: ['hinge', 'legCurl', 'calfHeld', 'trunk'],
};
/** Dumbbells keep a wrist straight, whatever the chest does. */
export const CARE_OF_PUSH: readonly Movement[] = ['incline', 'fly', 'lateral', 'rear', 'hold'];
/** On a day for the legs, arms only have to hold little. */
export const CARE_OF_ARMS: readonly Movement[] = ['hinge', 'lunge', 'oneLeg', 'legCurl', 'calves', 'hold'];
export const OF_ARMS: readonly SorePart[] = ['Shoulder', 'Chest', 'Elbow', 'Hand', 'Neck'];

/** A nerve that is caught bears no load on the spine. */
export const NERVE = /\bsciatic|\bci[aá]tic/i;

/** Whoever has it needs more than care for what hurts, and no heavy bar. */
export const SERIOUS =
  /\b(?:stroke|parkinson\w*|ms|sclerosis|cancer|chemo\w*|lupus|fibromyalgia|fibromialgia|amput\w*|prosthe(?:sis|tic)|prolapse\w*|epilep\w*|wheel ?chair|hernia(?! (?:discal|lumbar))|stoma|migraines?|scoliosis|stenosis|hypermobile|ehlers)\b/i;

const UPPER: readonly Movement[] = ['liftBench', 'row', 'fromAbove', 'overhead', 'curl', 'triceps'];
/** What went wrong in the last days rests, and something else is lifted. */
export const INSTEAD: Readonly<Partial<Record<SorePart, readonly Movement[]>>> = {
  Back: ['liftRowBack', 'fromAbove', 'legCurl', 'legExtension', 'curl', 'onAllFours'],
  Hip: UPPER,
  Hamstring: UPPER,
  Knee: ['liftThrustKnee', 'hinge', 'sideOfHip', 'legCurl', 'calves', 'trunk'],
  Shoulder: ['liftSquatNeck', 'row', 'legCurl', 'curl', 'triceps', 'cuff'],
  Chest: ['liftSquatNeck', 'row', 'legCurl', 'curl', 'rear', 'cuff'],
};
