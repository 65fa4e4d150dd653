import { metricOfUnit, storedGoalAmount } from './goalAmount.ts';
import type { GoalConfig, GoalSuggestion } from './GoalConfig.ts';

/** What people call the goals of the catalogue, the clearer words first. */
const WORDS: readonly (readonly [words: RegExp, goalConfigId: string])[] = [
  [/\b(water|hydrat\w*)\b/i, 'default-drink-water'],
  [/\b(vitamin\w*|pills?|supplements?|creatine|medicine)\b/i, 'default-vitamins'],
  [/\b(steps?|walk\w*)\b/i, 'default-steps'],
  [/\b(gym|train\w*|work ?outs?|lift\w*)\b/i, 'default-workouts'],
  [/\b(run|runs|running|jog\w*)\b/i, 'default-run-distance'],
  [/\b(push-?ups?)\b/i, 'default-pushups'],
  [/\b(squats?)\b/i, 'default-squats'],
  [/\b(stretch\w*|mobility)\b/i, 'default-stretch'],
  [/\b(yoga|pilates)\b/i, 'default-yoga'],
  [/\b(plank\w*)\b/i, 'default-plank'],
  [/\b(meditat\w*|mindful\w*)\b/i, 'default-meditate'],
  [/\b(breath\w*)\b/i, 'default-breathe'],
  [/\b(read\w*|books?|pages?)\b/i, 'default-read'],
  [/\b(journal\w*|diary|writ\w*)\b/i, 'default-journal'],
  [/\b(mood|feel\w*)\b/i, 'default-mood'],
  [/\b(spanish|french|german|italian|japanese|language|vocabulary)\b/i, 'default-language'],
  [/\b(guitar|piano|music|violin|drums)\b/i, 'default-music'],
  [/\b(alcohol|beer|wine|sober)\b/i, 'default-no-alcohol'],
  [/\b(sugar|sweets|candy|soda)\b/i, 'default-no-sugar'],
  [/\b(coffee|caffeine)\b/i, 'default-caffeine'],
  [/\b(vegetables?|veg|greens|salad)\b/i, 'default-vegetables'],
  [/\b(fruits?)\b/i, 'default-fruit'],
  [/\b(cook\w*)\b/i, 'default-cook'],
  [/\b(breakfast)\b/i, 'default-breakfast'],
  [/\b(screens?|phone|scroll\w*)\b/i, 'default-screens'],
  [/\b(rate\b.*\bsleep|sleep quality|slept)\b/i, 'default-sleep-quality'],
  [/\b(sleep|bed)\b/i, 'default-sleep'],
  [/\b(floss\w*|teeth)\b/i, 'default-teeth'],
  [/\b(call|mom|mum|dad|friends?|family)\b/i, 'default-family'],
  [/\b(tidy|clean\w*|dishes|laundry)\b/i, 'default-tidy'],
  [/\b(plants?|garden\w*)\b/i, 'default-plants'],
  [/\b(sav\w+|money|spend\w*)\b/i, 'default-save'],
  [/\b(stairs)\b/i, 'default-stairs'],
  [/\b(outside|nature|sun)\b/i, 'default-outside'],
];

/** "before bed", "every morning": done or not, whatever else could be counted. */
const OCCASION = /\b(before|after|when|morning|evening|night)\b/i;
const AMOUNT = /(\d+(?:[.,]\d+)*)\s*(\p{L}+(?:-\p{L}+)*)?/u;
/** "10,000" are ten thousand, and "2,5" is between two and three. */
const THOUSANDS = /^\d{1,3}(?:[.,]\d{3})+$/;

const toNumber = (digits: string) =>
  Number(THOUSANDS.test(digits) ? digits.replaceAll(/[.,]/g, '') : digits.replace(',', '.'));

/** A set-up that fits what somebody calls a goal, or null when the words say nothing. */
export function suggestGoal(name: string, catalog: readonly GoalConfig[]): GoalSuggestion {
  const id = WORDS.find(([words]) => words.test(name))?.[1];
  const known = catalog.find(({ goalConfigId }) => goalConfigId === id);
  const measure = measureOf(name);
  if (!known) return measure && { ...measure, name };
  const { goalConfigId: _id, isPublic: _public, isPublished: _published, ...setUp } = known;
  // Where nobody has said how often, the catalogue does.
  const cadence = cadenceOf(name) ?? known.defaultCadence ?? 'DAILY';
  const sameKind = measure && targetOf(known, measure);
  if (sameKind) return { ...setUp, ...sameKind, defaultCadence: cadence, name };
  return { ...setUp, ...(measure && { ...BY_HAND, ...measure, defaultCadence: cadence }), name };
}

/** What the words ask for isn't what the catalogue's goal counts. */
const BY_HAND = { defaultTarget: null, unit: null, trackingSource: 'MANUAL', trackingConfig: null } as const;

/** "Train 4 times" says how often, whatever the catalogue calls it. */
const OCCASIONS = /^(?:times?|x|days?|sessions?)$/i;
const toSingular = (unit: string) => unit.toLowerCase().replace(/s$/, '');

/** A number in what the goal counts already only changes its target, and it goes on filling itself. */
function targetOf(known: GoalConfig, { defaultTarget, unit }: Measure): Partial<GoalConfig> | null {
  const { trackingSource, trackingConfig } = known;
  if (!defaultTarget || !trackingSource || trackingSource === 'MANUAL') return null;
  const isOften = OCCASIONS.test(unit ?? '');
  const metric = unit && metricOfUnit(unit, trackingSource);
  if (metric && metric === trackingConfig?.metric) {
    return { unit, defaultTarget: storedGoalAmount({ trackingConfig, unit }, defaultTarget) };
  }
  const isSame = Boolean(unit && known.unit) && toSingular(unit ?? '') === toSingular(known.unit ?? '');
  if (isSame || (isOften && trackingConfig?.metric === 'COUNT')) return { defaultTarget };
  return isOften && trackingSource === 'ACTIVITY'
    ? { defaultTarget, unit: unit ?? null, trackingConfig: { ...trackingConfig, metric: 'COUNT' } }
    : null;
}

type Measure = Pick<GoalConfig, 'measurementType' | 'defaultCadence' | 'defaultTarget' | 'unit'>;

const cadenceOf = (name: string) =>
  /\b(week\w*)\b/i.test(name) ? 'WEEKLY' : /\b(days?|daily)\b/i.test(name) ? 'DAILY' : null;

function measureOf(name: string): Measure | null {
  const defaultCadence = cadenceOf(name) ?? 'DAILY';
  const [, digits = '', unit] = AMOUNT.exec(name) ?? [];
  const count = toNumber(digits);
  if (count > 0) {
    return /^min/i.test(unit ?? '')
      ? { measurementType: 'COUNTDOWN_TIMER', defaultTarget: count * 60, defaultCadence }
      : { measurementType: 'GOAL_COUNT', defaultTarget: count, defaultCadence, ...(unit && { unit }) };
  }
  return OCCASION.test(name) ? { measurementType: 'CHECKBOX', defaultCadence } : null;
}
