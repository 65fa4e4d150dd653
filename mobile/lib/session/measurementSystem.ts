import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';

let current: MeasurementSystem = 'metric';

/** The signed-in person's units, for code outside the screens. Screens read `useAuth().measurementSystem`. */
export const getCurrentMeasurementSystem = () => current;

export function setCurrentMeasurementSystem(system: string | null | undefined) {
  current = system === 'imperial' ? 'imperial' : 'metric';
}
