import { type Phrase, phrase } from '../../localization/phrase.ts';

interface DietOption {
  key: string;
  /** Its English source is what profiles and recipes name the diet by. */
  label: Phrase;
  detail: Phrase;
}

export const DEFAULT_MEAL_DIET_KEY = 'balanced';

export const MEAL_DIETS: readonly DietOption[] = [
  { key: 'balanced', label: phrase('Balanced'), detail: phrase('A bit of everything') },
  { key: 'high-protein', label: phrase('High-protein'), detail: phrase('More meat, fish, eggs or beans') },
  { key: 'mediterranean', label: phrase('Mediterranean'), detail: phrase('Olive oil, fish and vegetables') },
  { key: 'vegetarian', label: phrase('Vegetarian'), detail: phrase('No meat and no fish') },
  { key: 'vegan', label: phrase('Vegan'), detail: phrase('Nothing from animals') },
  { key: 'pescatarian', label: phrase('Pescatarian'), detail: phrase('Fish, but no meat') },
  { key: 'low-carb', label: phrase('Low-carb'), detail: phrase('Less bread, pasta and sugar') },
  { key: 'keto', label: phrase('Keto'), detail: phrase('Hardly any carbs, much fat') },
  { key: 'paleo', label: phrase('Paleo'), detail: phrase('No grains, dairy or beans') },
  { key: 'gluten-free', label: phrase('Gluten-free'), detail: phrase('No wheat, rye or barley') },
];
