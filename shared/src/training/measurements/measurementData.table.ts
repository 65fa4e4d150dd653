import { UNIT_DATA, type UnitRecord } from '../../units/unitData.table.ts';

export type MeasurementCode =
  | 'WEIGHT'
  | 'BODYWEIGHT_PLUS_WEIGHT'
  | 'BODYWEIGHT_MINUS_ASSISTANCE'
  | 'REPS'
  | 'DURATION'
  | 'HOLD_DURATION'
  | 'REST'
  | 'TEMPO'
  | 'RPE'
  | 'HEART_RATE'
  | 'DISTANCE'
  | 'SPEED'
  | 'LAPS'
  | 'CALORIES'
  | 'JUMP_HEIGHT'
  | 'RESISTANCE_BAND'
  | 'ASSISTED_RESISTANCE_BAND';

export interface MeasurementRecord {
  /** The short name, for lists of what an exercise records. */
  measurementName: string;
  /** The name in column headers and fields. */
  measurementDisplayName: string;
  /** The first is the unit in which values are stored. */
  metricUnits: readonly [UnitRecord, ...UnitRecord[]];
  /** The first is shown under the imperial system. Without any, the metric unit is. */
  imperialUnits?: readonly [UnitRecord, ...UnitRecord[]];
}

const { KG, LB, KM, M, MI, YD, FT, KMH, MPH, CM, IN, SEC, REP, LAP, RPE, BPM, KCAL, BAND } = UNIT_DATA;

const MEASUREMENTS: Record<MeasurementCode, MeasurementRecord> = {
  WEIGHT: {
    measurementName: 'Weight',
    measurementDisplayName: 'Weight',
    metricUnits: [KG],
    imperialUnits: [LB],
  },
  BODYWEIGHT_PLUS_WEIGHT: {
    measurementName: 'Added weight',
    measurementDisplayName: 'Added Weight',
    metricUnits: [KG],
    imperialUnits: [LB],
  },
  BODYWEIGHT_MINUS_ASSISTANCE: {
    measurementName: 'Assistance',
    measurementDisplayName: 'Assistance',
    metricUnits: [KG],
    imperialUnits: [LB],
  },
  REPS: { measurementName: 'Reps', measurementDisplayName: 'Reps', metricUnits: [REP] },
  DURATION: {
    measurementName: 'Time',
    measurementDisplayName: 'Time',
    metricUnits: [{ ...SEC, defaultValue: 30 }],
  },
  HOLD_DURATION: { measurementName: 'Hold', measurementDisplayName: 'Hold Time', metricUnits: [SEC] },
  REST: {
    measurementName: 'Rest',
    measurementDisplayName: 'Rest',
    metricUnits: [{ ...SEC, defaultValue: 90 }],
  },
  TEMPO: { measurementName: 'Tempo', measurementDisplayName: 'Tempo', metricUnits: [SEC] },
  RPE: { measurementName: 'RPE', measurementDisplayName: 'RPE', metricUnits: [RPE] },
  HEART_RATE: { measurementName: 'Heart rate', measurementDisplayName: 'Heart Rate', metricUnits: [BPM] },
  DISTANCE: {
    measurementName: 'Distance',
    measurementDisplayName: 'Distance',
    metricUnits: [KM, M],
    imperialUnits: [MI, YD, FT],
  },
  SPEED: {
    measurementName: 'Speed',
    measurementDisplayName: 'Speed',
    metricUnits: [KMH],
    imperialUnits: [MPH],
  },
  LAPS: { measurementName: 'Laps', measurementDisplayName: 'Laps', metricUnits: [LAP] },
  CALORIES: { measurementName: 'Calories', measurementDisplayName: 'Calories', metricUnits: [KCAL] },
  JUMP_HEIGHT: {
    measurementName: 'Jump height',
    measurementDisplayName: 'Jump Height',
    metricUnits: [CM],
    imperialUnits: [IN],
  },
  RESISTANCE_BAND: { measurementName: 'Band', measurementDisplayName: 'Band', metricUnits: [BAND] },
  ASSISTED_RESISTANCE_BAND: {
    measurementName: 'Assisting band',
    measurementDisplayName: 'Assist Band',
    metricUnits: [BAND],
  },
};

/** Every measurement by its code. Stored codes may be unknown here, so a look-up may find nothing. */
export const MEASUREMENT_DATA: Readonly<
  Record<MeasurementCode, MeasurementRecord> & Partial<Record<string, MeasurementRecord>>
> = MEASUREMENTS;
