/** A unit in which a measurement is entered and shown. */
export interface UnitRecord {
  unitCode: string;
  /** The short label after a value; empty where a bare number says it all. */
  unitShort: { unitName: string; unitNamePlural: string };
  /** How many of this unit make one stored unit of its quantity. */
  conversionFactor: number;
  /** The step of entry. Its decimals are the decimals shown. */
  step: number;
  /** The most that a stepper offers. */
  maxValue?: number;
  /** What a set starts with when the measurement is turned on. */
  defaultValue?: number;
}

const unit = (
  unitCode: string,
  [unitName, unitNamePlural = unitName]: [string, string?],
  conversionFactor: number,
  step: number,
  maxValue?: number,
): UnitRecord => ({
  unitCode,
  unitShort: { unitName, unitNamePlural },
  conversionFactor,
  step,
  ...(maxValue === undefined ? {} : { maxValue }),
});

const UNITS = {
  KG: unit('KG', ['kg'], 1, 0.25, 500),
  LB: unit('LB', ['lb', 'lbs'], 2.2046226218, 0.5, 1100),

  KM: unit('KM', ['km'], 1, 0.01),
  M: unit('M', ['m'], 1000, 1),
  MI: unit('MI', ['mi'], 1 / 1.609344, 0.01),
  YD: unit('YD', ['yd'], 1000 / 0.9144, 1),
  FT: unit('FT', ['ft'], 1000 / 0.3048, 1),

  KMH: unit('KMH', ['km/h'], 1, 0.1),
  MPH: unit('MPH', ['mph'], 1 / 1.609344, 0.1),

  CM: unit('CM', ['cm'], 1, 1),
  IN: unit('IN', ['in'], 1 / 2.54, 0.5),

  SEC: unit('SEC', ['sec'], 1, 1),
  MIN: unit('MIN', ['min'], 1 / 60, 1),

  REP: unit('REP', ['reps'], 1, 1),
  LAP: unit('LAP', [''], 1, 1),
  RPE: unit('RPE', [''], 1, 0.5, 10),
  BPM: unit('BPM', ['bpm'], 1, 1),
  KCAL: unit('KCAL', ['kcal'], 1, 1),
  BAND: unit('BAND', [''], 1, 1, 5),
  PERCENT: unit('PERCENT', ['%'], 1, 1, 100),
};

export type UnitCode = keyof typeof UNITS;

/** Every unit by its code. Stored codes may be unknown here, so a look-up may find nothing. */
export const UNIT_DATA: Readonly<Record<UnitCode, UnitRecord> & Partial<Record<string, UnitRecord>>> = UNITS;
