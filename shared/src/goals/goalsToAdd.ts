import type { GoalConfig } from './GoalConfig.ts';
import { isAutomatic } from './isAutomatic.ts';

/** The catalogue, in which a goal that the person has already stands as their own. */
export function goalsToAdd(catalog: readonly GoalConfig[], own: readonly GoalConfig[]): GoalConfig[] {
  const listed = new Set<string>();
  return catalog.flatMap((entry) => {
    const config =
      own.find((one) => haveSameName(one, entry)) ?? own.find((one) => isSameMeasure(one, entry));
    if (!config) return [entry];
    if (listed.has(config.goalConfigId)) return [];
    listed.add(config.goalConfigId);
    // Their own stands where people look for it.
    return [{ ...config, category: entry.category ?? config.category ?? null }];
  });
}

const haveSameName = (a: GoalConfig, b: GoalConfig) => a.name.toLowerCase() === b.name.toLowerCase();

const isSameMeasure = (a: GoalConfig, b: GoalConfig) =>
  isAutomatic(a) &&
  a.trackingSource === b.trackingSource &&
  a.trackingConfig?.metric === b.trackingConfig?.metric &&
  a.defaultCadence === b.defaultCadence &&
  a.defaultTarget === b.defaultTarget;
