const DAY_MS = 86_400_000;
const MONDAY = 1;
const REST_DAYS = 2;

export interface DayStreak {
  /** How many days were trained in a row. Days of rest hold them and add nothing. */
  days: number;
  /** How many more days may be missed until Sunday. */
  restDaysLeft: number;
  /** Whether yesterday held the streak and today hasn't gone on with it yet. */
  isFrozen: boolean;
  trainedToday: boolean;
  /** Every day that a streak was ever held on, such as "2026-03-09". */
  frozenDays: readonly string[];
}

/**
 * The days in a row up to today, which is open until it is over. Each week from Monday on has two days of rest, and so
 * has the first week of a streak; a third ends it.
 */
export function readDayStreak(trainedDays: Iterable<string>, today: string): DayStreak {
  const trained = new Set(Array.from(trainedDays, toNumber));
  const last = toNumber(today);
  const frozen: number[] = [];
  let days = 0;
  let restDaysLeft = REST_DAYS;
  // Forward, since only a streak's beginning tells which of its missed days was one too many.
  for (let day = Math.min(last, ...trained); day <= last; day += 1) {
    if (new Date(day * DAY_MS).getUTCDay() === MONDAY) restDaysLeft = REST_DAYS;
    if (trained.has(day)) days += 1;
    else if (days === 0 || day === last) continue;
    else if (restDaysLeft > 0) {
      restDaysLeft -= 1;
      frozen.push(day);
    } else {
      days = 0;
      restDaysLeft = REST_DAYS;
    }
  }
  const trainedToday = trained.has(last);
  return {
    days,
    restDaysLeft,
    isFrozen: !trainedToday && frozen.at(-1) === last - 1,
    trainedToday,
    frozenDays: frozen.map((day) => new Date(day * DAY_MS).toISOString().slice(0, 10)),
  };
}

/** Days on the calendar have no clock, and in Greenwich all are equally long. */
const toNumber = (day: string) => Date.parse(day) / DAY_MS;
