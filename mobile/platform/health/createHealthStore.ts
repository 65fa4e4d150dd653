import type {
  AggregateResult,
  AggregateResultRecordType,
  RecordResult,
  RecordType,
} from 'react-native-health-connect';
import type { HealthPermission, HealthPlatform, HealthRange, HealthRecord } from './healthPlatform';
import { HEALTH_TOTALS } from './healthTotals';
import { type Amount, toAnsweredAmount } from './healthUnits';

const OWN_ORIGIN = 'example.corvanta';

/** A health platform in memory, for tests and for looking at screens. The person allows whatever they are asked for. */
export function createHealthStore(records: HealthRecord[] = [], granted: HealthPermission[] = []) {
  let stored = records;
  let writes = 0;
  const platform: HealthPlatform = {
    ownOrigin: OWN_ORIGIN,
    getSdkStatus: async () => 'SDK_AVAILABLE',
    initialize: async () => true,
    requestPermissions: async (wanted) => {
      granted.splice(0, granted.length, ...wanted);
      return [...granted];
    },
    getGrantedPermissions: async () => [...granted],
    openSettings: () => {}, // it never refuses anything
    aggregate: async (type, range) => aggregate(type, find(type, range)),
    aggregateByDay: async (type, { startTime, endTime }) =>
      daysOf(startTime, endTime)
        .map((day) => ({ ...day, found: find(type, day) }))
        .filter(({ found }) => found.length > 0)
        .map(({ found, ...day }) => ({ ...day, result: aggregate(type, found) })),
    readRecords: async (type, range) => find(type, range).map((record) => toAnswer(record)),
    insertRecords: async (inserted) => {
      const ids = inserted.map(clientIdOf).filter(Boolean);
      const own = inserted.map((record) => ({
        ...record,
        metadata: { id: `own-${(writes += 1)}`, ...record.metadata, dataOrigin: OWN_ORIGIN },
      }));
      stored = [...stored.filter((record) => !ids.includes(clientIdOf(record))), ...own];
    },
    deleteRecords: async (type, ids) => {
      stored = stored.filter(
        (record) => record.recordType !== type || !ids.includes(clientIdOf(record) ?? ''),
      );
    },
  };

  const find = (type: RecordType, { startTime, endTime }: HealthRange) =>
    stored.filter((record) => {
      const at = Date.parse('startTime' in record ? record.startTime : record.time);
      return record.recordType === type && at >= Date.parse(startTime) && at < Date.parse(endTime);
    });

  return {
    platform,
    granted,
    getRecords: () => stored,
    /** As other apps do. */
    put: (...others: HealthRecord[]) => {
      stored = [...stored, ...others];
    },
    clear: () => {
      stored = [];
    },
  };
}

const clientIdOf = ({ metadata }: HealthRecord) => metadata?.clientRecordId;

function daysOf(startTime: string, endTime: string): HealthRange[] {
  const days: HealthRange[] = [];
  for (const day = new Date(startTime); day < new Date(endTime);) {
    const start = day.toISOString();
    day.setDate(day.getDate() + 1);
    days.push({ startTime: start, endTime: day.toISOString() });
  }
  return days;
}

const isAmount = (value: unknown): value is Amount =>
  typeof value === 'object' && value !== null && 'unit' in value;

function toAnswer<Type extends RecordType>(record: HealthRecord) {
  const answered = Object.entries(record)
    .filter(([name]) => name !== 'recordType')
    .map(([name, value]: [string, unknown]) => [name, isAmount(value) ? toAnsweredAmount(value) : value]);
  return Object.fromEntries(answered) as RecordResult<Type>;
}

function aggregate<Type extends AggregateResultRecordType>(type: Type, records: HealthRecord[]) {
  const addUp = HEALTH_TOTALS[type];
  if (!addUp) throw new Error(`The simulated health platform adds up no ${type} records.`);
  return { dataOrigins: [], ...addUp(records) } as unknown as AggregateResult<Type>;
}
