let counter = 0;

const randomDigits = () => Math.random().toString(36).slice(2, 8);

/** For meals, options, items and template rows, which need an id of their own only within a plan. */
export function newMealPlanId(): string {
  counter = (counter + 1) % 65_535;
  return `${Date.now().toString(36)}${counter.toString(36)}${randomDigits()}`;
}

/** For a recipe that has no id to be known by: no two of them share a snapshot. */
export const newLocalSnapshotKey = () => `r:local:${newMealPlanId()}`;
