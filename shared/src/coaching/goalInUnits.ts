import type { PreviewGoal } from './clientPreview.ts';
import { goalUnit } from './goalMetrics.ts';
import type { MeasurementSystem } from '../units/MeasurementSystem.ts';

/** A client's goal in pounds and miles, for a coach who thinks in them. */
export function goalInUnits(goal: PreviewGoal, system: MeasurementSystem): PreviewGoal {
  const metric = goal.instance.trackingConfig?.metric;
  if (system === 'metric' || (metric !== 'VOLUME_KG' && metric !== 'DISTANCE_METERS')) return goal;
  const known = metric === 'VOLUME_KG' ? 'WORKOUT_VOLUME_KG' : 'ACTIVITY_DISTANCE_METERS';
  const { unit, fromStored } = goalUnit(known, 'imperial');
  // Goals keep metres and show thousands of them.
  const convert = (stored: number) => fromStored(stored) * (metric === 'VOLUME_KG' ? 1 : 1000);
  const { target } = goal.instance;
  return {
    ...goal,
    instance: { ...goal.instance, unit, target: target ? convert(target) : null },
    entries: goal.entries.map((entry) => ({ ...entry, value: convert(entry.value) })),
  };
}
