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

/** What an activity surpasses among the earlier ones of its type. */
export function findRecords(
  activity: Measured,
  earlier: readonly Measured[],
): FitnessActivityRecordsTouchedEnum[] {
  if (earlier.length === 0) return ['FIRST_OF_TYPE'];
  const isMost = (read: (one: Measured) => number) =>
    read(activity) > 0 && earlier.every((one) => read(one) < read(activity));
  const records: [FitnessActivityRecordsTouchedEnum, boolean][] = [
    ['LONGEST_DISTANCE', isMost(({ distanceMeters }) => distanceMeters ?? 0)],
    ['FASTEST_AVG_PACE', isMost((one) => 1 / pace(one))],
    ['BIGGEST_CLIMB', isMost(({ elevationGainMeters }) => elevationGainMeters ?? 0)],
  ];
  return records.flatMap(([record, isSet]) => (isSet ? record : []));
}
