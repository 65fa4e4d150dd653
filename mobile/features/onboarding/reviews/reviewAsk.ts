/** What this device remembers of having asked for a rating. Times are ISO texts. */
export interface ReviewAskState {
  version: 2;
  /** Of its own accord. */
  shownCount: number;
  lastShownAt: string | null;
  /** The release after whose news it was asked last. */
  lastShownRelease: string | null;
  ratedAt: string | null;
  reviewedAt: string | null;
  /** Since the last rating or review. */
  dismissalsInARow: number;
  /** Somebody who never wants to be asked again. */
  optedOutAt: string | null;
  workoutsFinished: number;
  workoutAskedAt: string | null;
}

const AUTOMATIC = ['whats-new', 'workout-finished'];

/** Any other source is a person who came by themselves: no rule holds them up, and nothing is counted. */
export const isAutomaticReviewAsk = (source: string) => AUTOMATIC.includes(source);

export const REVIEW_ASK_RULES = {
  cooldownDays: 30,
  afterRatingDays: 120,
  afterReviewDays: 365,
  maxDismissalsInARow: 3,
  workoutsBeforeAsking: 3,
};

const DAY_MS = 86_400_000;

export const createReviewAskState = (): ReviewAskState => ({
  version: 2,
  shownCount: 0,
  lastShownAt: null,
  lastShownRelease: null,
  ratedAt: null,
  reviewedAt: null,
  dismissalsInARow: 0,
  optedOutAt: null,
  workoutsFinished: 0,
  workoutAskedAt: null,
});

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
const asObject = (value: unknown) => (isObject(value) ? value : {});

function toCount(value: unknown): number {
  const count = typeof value === 'number' || typeof value === 'string' ? Number(value) : 0;
  return Number.isFinite(count) && count > 0 ? Math.floor(count) : 0;
}

const toTime = (value: unknown) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : null;

/** Whatever was stored, as far as it makes sense. */
export function normalizeReviewAskState(value: unknown): ReviewAskState {
  if (!isObject(value)) return createReviewAskState();
  return {
    version: 2,
    shownCount: toCount(value['shownCount']),
    lastShownAt: toTime(value['lastShownAt']),
    lastShownRelease: typeof value['lastShownRelease'] === 'string' ? value['lastShownRelease'] : null,
    ratedAt: toTime(value['ratedAt']),
    reviewedAt: toTime(value['reviewedAt']),
    dismissalsInARow: toCount(value['dismissalsInARow']),
    optedOutAt: toTime(value['optedOutAt']),
    workoutsFinished: toCount(value['workoutsFinished']),
    workoutAskedAt: toTime(value['workoutAskedAt']),
  };
}

/** Takes over what earlier versions of the app remembered. */
export function migrateLegacyReviewState(value: unknown): ReviewAskState {
  const legacy = asObject(value);
  return {
    ...createReviewAskState(),
    shownCount: toCount(legacy['totalPromptCount']),
    lastShownAt: toTime(legacy['lastPromptedAt']),
    ratedAt: toTime(legacy['reviewPromptAcceptedAt']),
    optedOutAt: toTime(legacy['neverRemindAgainAt']),
    workoutsFinished: toCount(asObject(legacy['triggerOccurrences'])['firstWorkoutCompleted']),
    workoutAskedAt: toTime(asObject(legacy['triggerPromptedAt'])['firstWorkoutCompleted']),
  };
}

interface Ask {
  source: string;
  release: string | null;
  nowMs: number;
}

export type ReviewAskRefusal =
  | 'opted-out'
  | 'reviewed-recently'
  | 'rated-recently'
  | 'dismissed-too-often'
  | 'cooldown'
  | 'asked-this-release'
  | 'too-few-workouts'
  | 'workout-asked';

export type ReviewAskVerdict = { eligible: true } | { eligible: false; reason: ReviewAskRefusal };

/** Whether somebody may be asked now. The first rule that speaks against it is the reason. */
export function reviewAskEligibility(state: ReviewAskState, ask: Ask): ReviewAskVerdict {
  const reason = isAutomaticReviewAsk(ask.source) ? findRefusal(state, ask) : null;
  return reason ? { eligible: false, reason } : { eligible: true };
}

function findRefusal(state: ReviewAskState, { source, release, nowMs }: Ask): ReviewAskRefusal | null {
  const rules = REVIEW_ASK_RULES;
  const isWithin = (time: string | null, days: number) =>
    time !== null && nowMs - Date.parse(time) < days * DAY_MS;
  if (state.optedOutAt) return 'opted-out';
  if (isWithin(state.reviewedAt, rules.afterReviewDays)) return 'reviewed-recently';
  if (isWithin(state.ratedAt, rules.afterRatingDays)) return 'rated-recently';
  if (state.dismissalsInARow >= rules.maxDismissalsInARow) return 'dismissed-too-often';
  if (isWithin(state.lastShownAt, rules.cooldownDays)) return 'cooldown';
  if (source === 'whats-new') {
    return release && release === state.lastShownRelease ? 'asked-this-release' : null;
  }
  if (state.workoutsFinished < rules.workoutsBeforeAsking) return 'too-few-workouts';
  return state.workoutAskedAt ? 'workout-asked' : null;
}

export function markReviewAskShown(state: ReviewAskState, { source, release, nowMs }: Ask): ReviewAskState {
  if (!isAutomaticReviewAsk(source)) return state;
  const now = new Date(nowMs).toISOString();
  return {
    ...state,
    shownCount: state.shownCount + 1,
    lastShownAt: now,
    ...(source === 'whats-new' && release && { lastShownRelease: release }),
    ...(source === 'workout-finished' && { workoutAskedAt: now }),
  };
}

export const recordWorkoutFinished = (state: ReviewAskState): ReviewAskState => ({
  ...state,
  workoutsFinished: state.workoutsFinished + 1,
});

export const markReviewRated =
  (time: string) =>
  (state: ReviewAskState): ReviewAskState => ({ ...state, ratedAt: time, dismissalsInARow: 0 });

export const markReviewWritten =
  (time: string) =>
  (state: ReviewAskState): ReviewAskState => ({ ...state, reviewedAt: time, dismissalsInARow: 0 });

export const markReviewAskDismissed =
  (source: string) =>
  (state: ReviewAskState): ReviewAskState =>
    isAutomaticReviewAsk(source) ? { ...state, dismissalsInARow: state.dismissalsInARow + 1 } : state;
