import { type Phrase, phrase, type Translate } from '../../localization/phrase.ts';
import { formatHeight } from '../../training/measurements/formatHeight.ts';
import { AVOIDANCES } from '../../food/nutrition/avoidances.table.ts';
import { MEAL_DIETS } from '../../food/nutrition/dietOptions.table.ts';
import { FITNESS_GOAL_OPTIONS } from '../../training/find-program/findProgramOptions.table.ts';
import { getVisibleProgramExperienceLevel } from '../../training/programs/programLabels.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { allInjuryLabels, INJURY_AREAS } from './clientInjuries.ts';
import type { ClientProgress } from './ClientProfile.ts';
import { toCanonicalDiet } from './clientProfileForm.ts';
import { formatCoachBodyWeight } from './formatCoachBodyWeight.ts';
import { type IntakeSummary, summarizeIntake } from '../intake/summarizeIntake.ts';

export type ClientListKey = 'fitnessGoals' | 'injuries' | 'diet' | 'allergens' | 'avoidFoods';

export interface ClientBreakdown {
  facts: { key: 'experience' | 'age' | 'height' | 'weight'; label: Phrase; value: string }[];
  /** Always all of them. */
  lists: { key: ClientListKey; label: Phrase; items: readonly string[]; note?: Phrase }[];
  intake: readonly IntakeSummary[];
  isEmpty: boolean;
}

type Person = ClientProgress & { age?: number | null; weightKg?: number | null };

/** How strictly the app holds to a diet. */
const STRICTNESS: Readonly<Record<string, Phrase>> = {
  WARN: phrase('Foods that don’t fit are marked'),
  EXCLUDE: phrase('Foods that don’t fit are left out'),
};

/** Who a client is, in the words of the reader's language where they are ours. */
export function summarizeClientBreakdown(
  person: Person,
  system: MeasurementSystem,
  t: Translate,
): ClientBreakdown {
  const { experienceLevel, age, heightCm, weightKg, dietaryStrictness, intake = null } = person;
  const level = getVisibleProgramExperienceLevel(experienceLevel);
  const facts = [
    { key: 'experience', label: phrase('Experience'), value: level && t(level) },
    { key: 'age', label: phrase('Age'), value: age ? String(age) : null },
    { key: 'height', label: phrase('Height'), value: heightCm ? formatHeight(heightCm, system) : null },
    {
      key: 'weight',
      label: phrase('Weight'),
      value: weightKg ? formatCoachBodyWeight(weightKg, system) : null,
    },
  ] as const;
  const strictness = dietaryStrictness ? STRICTNESS[dietaryStrictness.toUpperCase()] : undefined;
  const said = (labels: readonly Phrase[], text: string) => {
    const known = labels.find(({ source }) => source.toLowerCase() === text.trim().toLowerCase());
    return known ? t(known) : text;
  };
  const lists: ClientBreakdown['lists'] = [
    {
      key: 'fitnessGoals',
      label: phrase('Fitness goals'),
      items: (person.fitnessGoals ?? []).map((goal) => {
        const known = FITNESS_GOAL_OPTIONS.find(({ value }) => value === goal)?.label;
        return known ? t(known) : goal;
      }),
    },
    {
      key: 'injuries',
      label: phrase('Injuries'),
      items: allInjuryLabels({ injuries: person.injuries ?? [], intake }).map((one) =>
        said(
          INJURY_AREAS.map(({ label }) => label),
          one,
        ),
      ),
    },
    {
      key: 'diet',
      label: phrase('Diet'),
      items: (person.dietaryPreferences ?? []).map((diet) =>
        said(
          MEAL_DIETS.map(({ label }) => label),
          toCanonicalDiet(diet),
        ),
      ),
      ...(strictness && { note: strictness }),
    },
    {
      key: 'allergens',
      label: phrase('Allergens'),
      items: (person.avoidAllergens ?? []).map((code) => {
        const known = AVOIDANCES.find(({ allergens = [] }) => allergens.some((one) => one === code))?.label;
        return known ? t(known) : code;
      }),
    },
    {
      key: 'avoidFoods',
      label: phrase('Foods to avoid'),
      items: (person.avoidFoods ?? []).map((food) =>
        said(
          AVOIDANCES.map(({ label }) => label),
          food,
        ),
      ),
    },
  ];
  const known = facts.flatMap(({ value, ...fact }) => (value ? { ...fact, value } : []));
  const answers = summarizeIntake(intake, t);
  return {
    facts: known,
    lists,
    intake: answers,
    isEmpty: known.length + answers.length === 0 && lists.every(({ items }) => items.length === 0),
  };
}
