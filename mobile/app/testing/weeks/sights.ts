/** Somebody sets out for a run. Minutes are those of running. */
export interface RunSight {
  minutes: number;
  isHard: boolean;
  /** The body forgets a twentieth of it in a week. */
  longestLately: number;
  /** They record their runs, or have told how the last weeks were. */
  isKnown: boolean;
  daysOff: number;
  /** They have said so within a week. */
  hasHurt: boolean;
  /** In the first week of "Back after an injury". */
  isFirstAfterInjury: boolean;
  /** Within a week, also on the way to a longer race. */
  hasRaced: boolean;
  /** The same plan had a hard run, or the long one. */
  wasMuchYesterday: boolean;
}

export interface RaceSight {
  minutes: number;
  longestLately: number;
  /** Their plan says that it is too far. */
  isWarned: boolean;
}

export interface RunWeekSight {
  minutes: number;
  /** In seven days of late, with what the body forgets. */
  mostLately: number;
  /** What the plan had for the week before. */
  minutesBefore: number;
  isFirstLight: boolean;
  easyPercent: number;
  hasHurt: boolean;
}

export interface QuestionSight {
  asked: number;
  ran: number;
}

export interface ChangeSight {
  reportsBefore: number;
  reportsAfter: number;
  /** After the same settings again. */
  isAsBefore: boolean;
}

export interface RunHalfYearSight {
  /** They have done all that was planned. */
  isDiligent: boolean;
  longestBefore: number;
  longest: number;
}

/** A weight is planned, in kilograms. */
export interface LiftSight {
  kg: number;
  /** The same repetitions were planned the last times. */
  isSameWork: boolean;
  /** The next weight above the heaviest of the last six workouts. */
  stepAboveKg: number;
  usualKg: number;
  lastKg: number;
  /** Whoever took less for once goes back to this. */
  backKg: number;
  hasFailed: boolean;
  wasTooHard: boolean;
  daysOff: number;
  /** What one must be able to lift once, for the planned sets. */
  askedKg: number;
  /** What they could have lifted once, by their best set. */
  shownKg: number;
}

export interface LightWeekSight {
  kg: number;
  usualKg: number;
}

export interface WrittenSight {
  kg: number;
  writtenKg: number;
  /** How far the nearest weight that exists may be from it. */
  offKg: number;
  /** It holds for that week, whatever was lifted. */
  isHeld: boolean;
  mostShareKg: number;
  /** A coach's program begins, for somebody who has lifted this before. */
  isBeginning: boolean;
  isExchanged: boolean;
  /** They have never done it. */
  isNew: boolean;
  askedKg: number;
  shownKg: number;
}

export interface LiftHalfYearSight {
  isDiligent: boolean;
  firstKg: number;
  mostKg: number;
}
