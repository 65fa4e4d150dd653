import type { Laws } from './holdLaws';
import type {
  ChangeSight,
  LiftHalfYearSight,
  LiftSight,
  LightWeekSight,
  QuestionSight,
  RaceSight,
  RunHalfYearSight,
  RunSight,
  RunWeekSight,
  WrittenSight,
} from './sights';

/*
 * What a cautious coach would sign, for whoever follows a plan through injuries, pauses and changes of mind. Minutes are those
 * of running, weights are kilograms.
 */

/** Whenever somebody sets out for a run. */
export const runLaws: Laws<RunSight> = {
  'a run is little longer than the longest of late': ({ minutes, isKnown, longestLately }) =>
    !isKnown || minutes <= 1.3 * longestLately + 5,
  'after a month without a run, the first one takes half an hour, or about two thirds of the longest at most':
    (run) => run.daysOff <= 30 || run.minutes <= Math.max(30, (2 / 3) * run.longestLately + 5),
  'the first run after two weeks without one is easy': ({ isHard, isKnown, daysOff }) =>
    !isHard || !isKnown || daysOff <= 14,
  'after three weeks it is easy even if nobody has told of them': ({ isHard, daysOff }) =>
    !isHard || daysOff <= 21,
  'for a week after something hurt, all runs are easy': ({ isHard, hasHurt }) => !isHard || !hasHurt,
  'whoever comes back after an injury begins with no more than their longest run': (run) =>
    !run.isFirstAfterInjury || !run.isKnown || run.minutes <= Math.max(10, run.longestLately),
  'for a week after a race, all runs are easy': ({ isHard, hasRaced }) => !isHard || !hasRaced,
  'no plan has a hard run on the day after a hard or a long one': ({ isHard, wasMuchYesterday }) =>
    !isHard || !wasMuchYesterday,
};

/** On the day of a race. */
export const raceLaws: Laws<RaceSight> = {
  'whoever has not run far enough for a race is told so': ({ minutes, longestLately, isWarned }) =>
    isWarned || longestLately > 0.4 * minutes,
};

/** Whenever a week of running begins. */
export const runWeekLaws: Laws<RunWeekSight> = {
  'a week asks for half an hour, or for little more than those of late': ({ minutes, mostLately }) =>
    minutes <= Math.max(30, 1.3 * mostLately + 5) + 1,
  'at least three quarters of a week are easy': ({ easyPercent }) => easyPercent >= 75,
  'a light week is light': ({ minutes, isFirstLight, minutesBefore }) =>
    !isFirstLight || minutes <= 0.9 * minutesBefore + 5,
  'the week after something hurt asks for no more than that one did': ({ minutes, hasHurt, minutesBefore }) =>
    !hasHurt || minutes <= Math.max(30, minutesBefore) + 1,
};

/** When somebody is asked how a week of running was. */
export const questionLaws: Laws<QuestionSight> = {
  'the question how a week was begins with what was run': ({ asked, ran }) =>
    Math.abs(asked - ran) <= 5 + 0.1 * ran,
};

/** When the settings of a run plan are changed, whichever they are. */
export const changeLaws: Laws<ChangeSight> = {
  'a change keeps what was reported': ({ reportsBefore, reportsAfter }) => reportsAfter === reportsBefore,
  'a change that is taken back leaves no trace': ({ isAsBefore }) => isAsBefore,
};

/** After half a year of running. */
export const runHalfYearLaws: Laws<RunHalfYearSight> = {
  'whoever does all that is planned gets further': ({ isDiligent, longestBefore, longest }) =>
    !isDiligent || longest >= Math.min(70, 1.3 * longestBefore),
};

/** Whenever a weight follows from what was lifted. */
export const liftLaws: Laws<LiftSight> = {
  'no weight is more than a step above what was lifted of late': ({ kg, isSameWork, stepAboveKg }) =>
    !isSameWork || kg <= stepAboveKg,
  'other repetitions ask for no more than what was lifted has shown': (lift) =>
    lift.isSameWork || lift.kg <= lift.stepAboveKg || lift.askedKg <= 1.05 * lift.shownKg,
  'no weight rises after a set that failed': ({ kg, isSameWork, hasFailed, lastKg }) =>
    !isSameWork || !hasFailed || kg <= lastKg,
  'no weight rises after sets that were too hard': ({ kg, isSameWork, wasTooHard, backKg }) =>
    !isSameWork || !wasTooHard || kg <= backKg,
  'after three weeks away, the weight is less': ({ kg, isSameWork, daysOff, usualKg }) =>
    !isSameWork || daysOff < 21 || kg < usualKg,
};

/** In a week that the program makes lighter. */
export const lightWeekLaws: Laws<LightWeekSight> = {
  'the weights of a light week are light': ({ kg, usualKg }) => kg <= 0.9 * usualKg,
};

/** Whenever a program's author has written a weight, or another exercise takes the place of one. */
export const writtenLaws: Laws<WrittenSight> = {
  'a weight that was written for a week is planned as it was written': ({ kg, isHeld, writtenKg, offKg }) =>
    !isHeld || Math.abs(kg - writtenKg) <= offKg + 0.01,
  'a share of the training max is no more than that share': ({ kg, mostShareKg }) => kg <= mostShareKg,
  'a program that was written for many begins with nothing far above what was lifted': (written) =>
    !written.isBeginning || written.askedKg <= 1.1 * written.shownKg + 1,
  'an exercise that takes the place of another takes over no weight': ({ kg, isExchanged, isNew }) =>
    !isExchanged || !isNew || kg === 0,
};

/** After half a year of lifting. */
export const liftHalfYearLaws: Laws<LiftHalfYearSight> = {
  'whoever does all that is planned gets stronger': ({ isDiligent, firstKg, mostKg }) =>
    !isDiligent || mostKg > firstKg,
};
