import type { Movement, Part } from './movements.table.ts';
import type { Better } from './things.table.ts';

interface State {
  /** The most important first. */
  needs: readonly Movement[];
  /** It strains what hurts, and is done all the same, but light. */
  light?: Movement | readonly Movement[];
  /** Done instead of what everybody does. */
  better?: Better;
  /** So many of the first three must be possible, or else two. */
  least?: number;
  /** All of it is done on a chair, or it is for what ails them. */
  isCare?: true;
  /** They march on the spot first, since nobody loses weight with few squats. */
  marches?: true;
}

export type StateName =
  | 'onChair'
  | 'soreFeet'
  | 'offFeet'
  | 'soreFeetWithWeights'
  | 'soreBack'
  | 'soreBackInShort'
  | 'soreBackWithWeights'
  | 'soreShoulder'
  | 'flatBelly'
  | 'toneAndLose'
  | 'steadyAtGym'
  | 'withoutGrip'
  | 'soreKneesAtGym'
  | 'offFeetAtGym'
  | 'legsRest'
  | 'toneArms'
  | 'strongBack'
  | 'afterRun'
  | 'legsLeft'
  | 'hamstrings'
  | 'pullWithSoreBack'
  | 'pullWithBar'
  | 'strongAndSlim';

/** What decides the day of ordinary people, whatever part of the body they came for. */
export const STATES: Readonly<Record<StateName, State>> = {
  /** A sore foot rests, and all above the legs is trained sitting. */
  onChair: {
    needs: ['rowSeated', 'pressSeated', 'curlSeated', 'tricepsSeated', 'rearSeated'],
    isCare: true,
  },
  /** What bears their weight is a chair, and no step is taken. */
  soreFeet: {
    needs: ['sitToStand', 'pressFree', 'rowSeated', 'marchSeated', 'bridge', 'sideOfHipHeld', 'trunk'],
    least: 1,
  },
  /** Nobody stands on a sprained ankle. */
  offFeet: { needs: ['press', 'row', 'overhead', 'marchSeated', 'trunk', 'curl'] },
  soreFeetWithWeights: { needs: ['squat', 'row', 'press', 'hinge', 'overhead', 'trunk'] },
  /** It grows strong lying and on all fours, and who is heavy needs all else as well. */
  soreBack: {
    needs: ['bridge', 'sitToStand', 'row', 'pressWall', 'onAllFours', 'backOfHipHeld', 'wallSlide'],
    light: 'row',
    least: 1,
    marches: true,
  },
  /** In a quarter of an hour, there is only time for the back. */
  soreBackInShort: { needs: ['loosenBack', 'bridge', 'onAllFours', 'kneelingSide', 'stretchHips'] },
  soreBackWithWeights: {
    needs: ['squatHeld', 'row', 'press', 'bridge', 'onAllFours', 'trunk'],
    light: ['squatHeld', 'row'],
    marches: true,
  },
  /** What turns the arm holds the shoulder, and nothing is lifted or pulled down from above. */
  soreShoulder: { needs: ['squat', 'row', 'press', 'hinge', 'cuff', 'trunk', 'sideOfHip'] },
  /** A belly gets flat when all of the body works. */
  flatBelly: { needs: ['squat', 'trunk', 'box', 'hold', 'stepOut', 'lowTrunk'] },
  toneAndLose: { needs: ['squat', 'row', 'curl', 'triceps', 'trunk', 'overhead', 'press'] },

  /** Bones and balance are trained on the feet, with a hand on something. */
  steadyAtGym: { needs: ['squat', 'row', 'press', 'stepHeld', 'balance', 'sideOfHip'] },
  /** Machines press and bend without a grip. */
  withoutGrip: {
    needs: ['press', 'squat', 'legCurl', 'rear', 'sideOfHip', 'trunk', 'calves'],
    better: { rear: 'Reverse Pec Deck 15' },
  },
  /** They ride a lot already, and their knees bear no heavy press. */
  soreKneesAtGym: { needs: ['press', 'row', 'hinge', 'overhead', 'sideOfHip', 'trunk'] },
  /** All of it is done sitting or lying. */
  offFeetAtGym: {
    needs: ['press', 'row', 'legExtension', 'legCurl', 'overhead', 'trunk', 'pulldown', 'curl'],
  },
  /** After a run, only what it left out, and what holds the hips. */
  afterRun: { needs: ['press', 'row', 'sideOfHip', 'overhead', 'trunk', 'pulldown'] },
  /** All above them was pushed and pulled this week. */
  legsLeft: { needs: ['squat', 'hinge', 'trunk', 'lunge', 'legCurl', 'calves', 'legExtension'] },
  /** Whatever tired them yesterday */
  legsRest: { needs: ['press', 'row', 'overhead', 'pulldown', 'trunk'] },
  /** Arms look slim when they are strong, and all above the legs works with them. */
  toneArms: { needs: ['triceps', 'row', 'press', 'curl', 'overhead', 'otherTriceps'] },
  /** It holds what they lift, bent and upright. */
  strongBack: { needs: ['row', 'hinge', 'pulldown', 'onAllFours', 'rear', 'side'] },
  /** With nothing but a bar, all that pulls begins on the floor. */
  pullWithBar: { needs: ['liftDead', 'row', 'pulldown', 'curl', 'rear', 'shrug'] },
  hamstrings: { needs: ['hinge', 'legCurl', 'slideCurl', 'thrustLater', 'backExtension'] },
  /** It rests, and what helps it to pull doesn't. */
  pullWithSoreBack: { needs: ['rear', 'curl', 'shrug', 'otherCurl', 'cuff', 'thirdCurl'] },
  strongAndSlim: { needs: ['squat', 'row', 'trunk', 'press', 'pulldown', 'hinge'] },
};

/** What a part gets besides when nothing else is trained, or when there is much time. */
export const ALONE: Partial<Record<Part, readonly Movement[]>> = {
  BICEPS: ['thirdCurl'],
  TRICEPS: ['closeBench'],
  arms: ['thirdCurl', 'closeBench'],
  GLUTES_AND_HIPS: ['stepUp', 'legCurl'],
  back: ['straightArms'],
  chest: ['otherFly'],
  shoulders: ['otherOverhead'],
};

/** The weaker side works alone, and the other one does no more than it. */
export const ONE_SIDED: Better = {
  press: 'Dumbbell Bench Press, Dumbbell Floor Press',
  row: 'Dumbbell Row',
  pulldown: 'Single-Arm Lat Pulldown 10',
  curl: 'Alternating Dumbbell Curl',
  triceps: 'Single-Arm Triceps Pushdown 12',
  squat: 'Bulgarian Split Squat, Dumbbell Split Squat',
  hinge: 'Single-Leg Romanian Deadlift',
};

/** What was trained yesterday, or is very sore, rests where others have it by the way. */
export const RESTING: readonly (readonly [words: RegExp, wishes: RegExp, left: RegExp])[] = [
  [/\b(?:squats?|sentadillas?)\b/i, /^(?:GLUTES|HAMSTRINGS|core)/, /^(?:squat|lunge|legExtension)$/],
  [/\b(?:back|pull|espalda)\b/i, /^(?:shoulders|arms|push|chest|TRICEPS)/, /^(?:otherCurl|otherRow)$/],
];

/** Who names a chair and is no longer young stands up from it. */
export const FROM_CHAIR: Better = { squat: 'Chair Squat 12' };
