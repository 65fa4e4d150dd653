import type { PreviewGoal } from '../preview/clientPreview.ts';
import { goalUnit } from './goalMetrics.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';

/** A client's goal in pounds and miles, for a coach who thinks in them. */
export function goalInUnits(goal: PreviewGoal, system: MeasurementSystem): PreviewGoal {
  const metric = goal.instance.trackingConfig?.metric;
  if (system === 'metric') return goal;
  if (metric === 'DISTANCE_METERS') {
    // Whoever shows meters reads from the unit what to make of them.
    return {
      ...goal,
      instance: { ...goal.instance, unit: goalUnit('ACTIVITY_DISTANCE_METERS', system).unit },
    };
  }
  if (metric !== 'VOLUME_KG') return goal;
  const { unit, fromStored } = goalUnit('WORKOUT_VOLUME_KG', system);
  const { target } = goal.instance;
  return {
    ...goal,
    instance: { ...goal.instance, unit, target: target ? fromStored(target) : null },
    entries: goal.entries.map((entry) => ({ ...entry, value: fromStored(entry.value) })),
  };
}
