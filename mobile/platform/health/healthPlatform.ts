import type {
  AggregateResult,
  AggregateResultRecordType,
  HealthConnectRecord,
  Permission,
  RecordResult,
  RecordType,
  WriteExerciseRoutePermission,
} from 'react-native-health-connect';

/** Two instants as ISO 8601 texts. */
export interface HealthRange {
  startTime: string;
  endTime: string;
}

export type HealthPermission = Permission | WriteExerciseRoutePermission;

export type HealthRecord = HealthConnectRecord;
/** A record as the platform gives it back. */
export type AnsweredRecord<Type extends RecordType> = RecordResult<Type>;

export interface HealthDay<Type extends AggregateResultRecordType> extends HealthRange {
  result: AggregateResult<Type>;
}

/** Where the phone keeps what all health apps know, in the phone's own kinds of records. */
export interface HealthPlatform {
  /** Records that this app wrote are answered with this data origin. */
  ownOrigin: string;
  getSdkStatus: () => Promise<
    'SDK_AVAILABLE' | 'SDK_UNAVAILABLE' | 'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED'
  >;
  /** Comes before any of the rest. False when the platform isn't ready. */
  initialize: () => Promise<boolean>;
  /** Asks the person, and tells what they allow. */
  requestPermissions: (wanted: HealthPermission[]) => Promise<HealthPermission[]>;
  getGrantedPermissions: () => Promise<HealthPermission[]>;
  /** Shows the phone's own page on which people allow and forbid: it asks no more after two refusals. */
  openSettings: () => void;
  aggregate: <Type extends AggregateResultRecordType>(
    type: Type,
    range: HealthRange,
  ) => Promise<AggregateResult<Type>>;
  /** By local days. One without any records may be missing. */
  aggregateByDay: <Type extends AggregateResultRecordType>(
    type: Type,
    range: HealthRange,
  ) => Promise<HealthDay<Type>[]>;
  readRecords: <Type extends RecordType>(type: Type, range: HealthRange) => Promise<RecordResult<Type>[]>;
  /** All of one type. One with a known client record id takes that one's place. */
  insertRecords: (records: HealthConnectRecord[]) => Promise<void>;
  deleteRecords: (type: RecordType, clientRecordIds: string[]) => Promise<void>;
}
