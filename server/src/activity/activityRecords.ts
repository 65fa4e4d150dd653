import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import type { FitnessActivityRecordsTouchedEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityRecordsTouchedEnum.generated';

/** Who sprints to the bus sets no record. */
const LEAST_PACED_METERS = 1000;

type Measured = Pick<
  FitnessActivityUpsertRequest,
  'distanceMeters' | 'durationSeconds' | 'elevationGainMeters'
>;

const pace = ({ distanceMeters, durationSeconds }: Measured) =>
  (distanceMeters ?? 0) >= LEAST_PACED_METERS ? durationSeconds / Number(distanceMeters) : Infinity;

/** A short run is faster than a long one, which says nothing. */
const LIKE_LENGTH = 0.9;
/** Positions are off by as much. */
const CLEARLY_MORE = 1.01;
const LEAST_CLIMB_M = 50;

/** What an activity surpasses among the earlier ones of its type. */
export function findRecords(
  activity: Measured,
  earlier: readonly Measured[],
): FitnessActivityRecordsTouchedEnum[] {
  if (earlier.length === 0) return ['FIRST_OF_TYPE'];
  const lengthOf = ({ distanceMeters }: Measured) => distanceMeters ?? 0;
  const climbOf = ({ elevationGainMeters }: Measured) => elevationGainMeters ?? 0;
  const isMost = (read: (one: Measured) => number) =>
    read(activity) > 0 && earlier.every((one) => read(one) * CLEARLY_MORE <= read(activity));
  const alike = earlier.filter((one) => lengthOf(one) >= lengthOf(activity) * LIKE_LENGTH);
  const records: [FitnessActivityRecordsTouchedEnum, boolean][] = [
    ['LONGEST_DISTANCE', isMost(lengthOf)],
    ['FASTEST_AVG_PACE', alike.length > 0 && alike.every((one) => pace(activity) < pace(one))],
    ['BIGGEST_CLIMB', climbOf(activity) >= LEAST_CLIMB_M && isMost(climbOf)],
  ];
  return records.flatMap(([record, isSet]) => (isSet ? record : []));
}
