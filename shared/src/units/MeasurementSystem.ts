/** The units a person reads and types. Records are metric whatever it says. */
export type MeasurementSystem = 'metric' | 'imperial';
