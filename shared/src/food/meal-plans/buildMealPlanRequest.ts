import { type Phrase, phrase } from '../../localization/phrase.ts';
import { joinNames } from '../../text/joinNames.ts';

interface Choice {
  key: string;
  label: Phrase;
}

/** How many days a plan may be asked for. */
export const LENGTH_CHOICES = [3, 5, 7, 14] as const;

/** The diets that a plan may be asked for, and how the request says them. */
export const DIET_CHOICES: readonly (Choice & { wording: string })[] = [
  { key: 'vegetarian', label: phrase('Vegetarian'), wording: 'vegetarian' },
  { key: 'vegan', label: phrase('Vegan'), wording: 'vegan' },
  { key: 'pescatarian', label: phrase('Pescatarian'), wording: 'pescatarian' },
  { key: 'high-protein', label: phrase('High protein'), wording: 'high protein' },
  { key: 'low-carb', label: phrase('Lower carb'), wording: 'lower carb' },
  { key: 'keto', label: phrase('Keto'), wording: 'keto' },
  { key: 'gluten-free', label: phrase('Gluten free'), wording: 'gluten free' },
  { key: 'dairy-free', label: phrase('Dairy free'), wording: 'dairy free' },
  { key: 'high-fiber', label: phrase('High fibre'), wording: 'high fibre' },
];

/** A key that is a number means that many minutes. */
export const TIME_CHOICES: readonly Choice[] = [
  { key: 'any', label: phrase('Any') },
  { key: '15', label: phrase('Under 15 min') },
  { key: '30', label: phrase('Under 30 min') },
  { key: '45', label: phrase('Under 45 min') },
];

export interface MealPlanRequestInput {
  /** "change" edits the open plan. Everything else builds a new one. */
  mode: 'build' | 'change';
  notes: string;
  /** What the assistant is to keep in mind. */
  guidance?: string | null;
  diets: readonly string[];
  days: number;
  kcal?: number | null;
  maxMinutes?: number | null;
  /** As many as the person usually has. */
  mealsPerDay?: number | null;
}

/** Says in plain English which plan somebody wants. The assistant reads these sentences. */
export function buildMealPlanRequest({
  mode,
  notes,
  guidance,
  diets,
  days,
  kcal,
  maxMinutes,
  mealsPerDay,
}: MealPlanRequestInput): string {
  const wish = notes.trim();
  const told = guidance?.trim();
  const reminder = told && `Remember about this plan: ${told}`;
  const wordings = diets.map((diet) => DIET_CHOICES.find(({ key }) => key === diet)?.wording ?? diet);
  const sentences =
    mode === 'change'
      ? [
          `Change my existing meal plan: ${wish || 'make it more varied'}.`,
          'Edit the plan I already have rather than building a new one, so the meals I chose myself stay.',
          reminder,
        ]
      : [
          `Build me a ${days} day meal plan${wordings.length > 0 ? ` that is ${joinNames(wordings)}` : ''}.`,
          kcal && kcal > 0
            ? `Aim for about ${kcal} calories a day.`
            : 'Aim for my usual daily calorie and macro targets.',
          maxMinutes && maxMinutes > 0 && `Nothing that takes longer than ${maxMinutes} minutes to cook.`,
          'Give me breakfast, lunch and dinner every day, plus a snack where it helps hit the calories.',
          mealsPerDay && `I have ${mealsPerDay} ${mealsPerDay === 1 ? 'meal' : 'meals'} a day.`,
          'Vary it across the week rather than repeating the same dinner.',
          reminder,
          wish,
        ];
  return sentences.filter(Boolean).join(' ');
}
