import { phrase } from '../../localization/phrase.ts';

/** The diets that recipes are tagged with and looked for. Recipes keep the English names. */
export const RECIPE_DIETS = [
  phrase('Vegetarian'),
  phrase('Vegan'),
  phrase('Gluten-free'),
  phrase('Dairy-free'),
  phrase('High-protein'),
  phrase('Keto'),
];
