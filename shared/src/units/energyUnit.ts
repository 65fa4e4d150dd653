import type { MeasurementSystem } from './MeasurementSystem.ts';

/** A US Calorie is a kilocalorie: the word changes, the number never does. */
export const getEnergyUnitLabel = (system: MeasurementSystem) => (system === 'imperial' ? 'Cal' : 'kcal');
