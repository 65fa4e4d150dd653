import type { Sport } from '../activity/sports.ts';
import type { GoalTrackingMetricEnum } from '../api/valueSets/goalTrackingMetricEnum.generated.ts';
import type { GoalTrackingSourceEnum } from '../api/valueSets/goalTrackingSourceEnum.generated.ts';
import { groupBy } from '../utils/groupBy.ts';
import type { GoalInstance } from './GoalInstance.ts';
import type { GoalProgressEntry, LoggedDay } from './GoalProgressEntry.ts';

type Amounts = Partial<Record<GoalTrackingMetricEnum, number>>;

/** Something recorded from which goals fill themselves: a workout, an activity, or what a day came to. */
export interface TrackedRecord {
  source: Exclude<GoalTrackingSourceEnum, 'MANUAL'>;
  /** Workouts and activities each give an entry of their own, everything else one a day. */
  id?: string;
  /** YYYY-MM-DD. */
  day: string;
  /** Only activities have one. */
  sport?: Sport;
  amounts: Amounts;
  /** What others know of these, where the person hides a part. */
  shownAmounts?: Amounts;
  /** Whom to credit for it. */
  credit?: string;
}

/** A value that a goal has given itself. */
export type CountedDay = LoggedDay & Pick<GoalProgressEntry, 'sourceAttribution' | 'shownValue'>;

type Tracked = Pick<
  GoalInstance,
  'goalInstanceId' | 'trackingSource' | 'trackingConfig' | 'startDate' | 'endDate'
>;

/** What a goal that fills itself has got from these records. The server and the device count alike. */
export function trackedValues(goal: Tracked, records: readonly TrackedRecord[]): CountedDay[] {
  const { trackingSource = 'MANUAL', trackingConfig, startDate = '', endDate } = goal;
  if (trackingSource === 'MANUAL') return [];
  const { metric = 'COUNT', sport } = trackingConfig ?? {};
  const counted = records.filter(
    (record) =>
      record.source === trackingSource &&
      (!sport || record.sport === sport) &&
      record.day >= startDate &&
      (!endDate || record.day <= endDate),
  );
  const entries = groupBy(counted, ({ id, day }) => (metric === 'DISTINCT_DAYS' ? day : (id ?? day)));
  return [...entries].flatMap(([key, group]) => {
    const sumOf = (amounts: readonly Amounts[]) =>
      metric === 'DISTINCT_DAYS' ? 1 : amounts.reduce((sum, one) => sum + amountOf(one, metric), 0);
    const value = sumOf(group.map(({ amounts }) => amounts));
    const shownValue = sumOf(group.map(({ amounts, shownAmounts = amounts }) => shownAmounts));
    if (value <= 0) return [];
    const entryDate = group[0]?.day ?? key;
    const sourceKey = `${trackingSource.toLowerCase()}:${key}`;
    const sourceAttribution = group.find(({ credit }) => credit)?.credit;
    return [
      {
        goalInstanceId: goal.goalInstanceId,
        entryDate,
        sourceKey,
        value,
        ...(shownValue !== value && { shownValue }),
        ...(sourceAttribution && { sourceAttribution }),
      },
    ];
  });
}

const amountOf = (amounts: Amounts, metric: GoalTrackingMetricEnum) =>
  amounts[metric] ?? (metric === 'COUNT' ? 1 : 0);

/** The server's counting, where the device doesn't know of more that hasn't been sent yet. */
export function withTrackedValues(told: readonly LoggedDay[], counted: readonly LoggedDay[]): LoggedDay[] {
  const own = new Map(counted.map((entry) => [entry.sourceKey, entry]));
  const known = told.map((entry) => {
    const more = entry.sourceKey ? own.get(entry.sourceKey) : undefined;
    own.delete(entry.sourceKey);
    return more && more.value > entry.value ? more : entry;
  });
  return [...known, ...own.values()];
}
