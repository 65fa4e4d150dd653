/** Whom a program suits, in the words of the questions that people are asked. */
export interface ProgramFit {
  /**
   * These lists hold plain strings, so the compiler won't catch a misspelt word. Each program
   * names at least one place, out of home, outdoors, anywhere and gym.
   */
  places: readonly string[];
  /**
   * Parts of the body and kinds of training side by side, in camel case such as wholeBody.
   */
  interests: readonly string[];
  /**
   * May be empty, as for 'glutes-first'; the other three lists have at least one word in each
   * program.
   */
  circumstances: readonly string[];
  /**
   * Whole phrases with a capital and spaces, such as 'Build muscle', unlike the single words of
   * the other lists.
   */
  goals: readonly string[];
}

/**
 * One array shared by 'anywhere-at-all' and 'undo-the-chair', so a change to it reaches both. The
 * gym belongs in it, since a program that needs no equipment can be done there as well.
 */
const NO_EQUIPMENT = ['home', 'outdoors', 'anywhere', 'gym'];

/** By slug. */
export const PROGRAM_FITS: Readonly<Record<string, ProgramFit>> = {
  'three-days-strong': {
    places: ['gym'],
    interests: ['wholeBody'],
    circumstances: ['returning', 'sitting'],
    goals: ['Build muscle', 'Gain strength', 'Maintain health'],
  },
  'twelve-weeks-to-heavy': {
    places: ['gym'],
    interests: ['heavyLifts', 'wholeBody', 'back', 'legs'],
    circumstances: [],
    goals: ['Gain strength', 'Gain weight'],
  },
  'training-max-waves': {
    places: ['gym'],
    interests: ['heavyLifts', 'chest', 'legs'],
    circumstances: ['changingWeeks'],
    goals: ['Gain strength'],
  },
  'engine-room': {
    places: ['gym'],
    interests: ['stamina'],
    circumstances: ['littleTime', 'running'],
    goals: ['Lose fat', 'Improve endurance'],
  },
  'run-and-lift': {
    places: ['gym', 'home'],
    interests: ['stamina', 'legs', 'core'],
    circumstances: ['running', 'littleTime'],
    goals: ['Improve endurance', 'Maintain health'],
  },
  'anywhere-at-all': {
    places: NO_EQUIPMENT,
    interests: ['wholeBody', 'core'],
    circumstances: ['travelling', 'changingWeeks', 'littleTime', 'smallChildren'],
    goals: ['Lose fat', 'Maintain health'],
  },
  'summer-build': {
    places: ['gym'],
    interests: ['chest', 'back', 'arms', 'legs'],
    circumstances: [],
    goals: ['Build muscle', 'Gain weight'],
  },
  'strong-after-fifty': {
    places: ['gym'],
    interests: ['wholeBody', 'mobility'],
    circumstances: ['soreJoints', 'returning'],
    goals: ['Maintain health', 'Gain strength'],
  },
  'two-dumbbells': {
    places: ['home', 'gym'],
    interests: ['wholeBody', 'arms', 'chest', 'back'],
    circumstances: ['littleTime', 'smallChildren', 'returning'],
    goals: ['Build muscle', 'Lose fat', 'Maintain health'],
  },
  'glutes-first': {
    places: ['gym'],
    interests: ['glutes', 'legs'],
    circumstances: [],
    goals: ['Build muscle', 'Lose fat'],
  },
  'undo-the-chair': {
    places: NO_EQUIPMENT,
    interests: ['mobility', 'back', 'core'],
    circumstances: ['sitting', 'soreJoints', 'littleTime', 'travelling', 'smallChildren'],
    goals: ['Maintain health'],
  },
  'bars-in-the-park': {
    places: ['outdoors', 'gym'],
    interests: ['back', 'chest', 'arms', 'stamina'],
    circumstances: ['travelling', 'running'],
    goals: ['Gain strength', 'Lose fat', 'Improve endurance'],
  },
};
