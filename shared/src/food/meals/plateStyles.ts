import type { GenerateRecipeImageRequestPlateStyleEnum } from '../../api/valueSets/generateRecipeImageRequestPlateStyleEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';

export type RecipePlateStyle = GenerateRecipeImageRequestPlateStyleEnum;

export interface PlateStyleOption {
  value: RecipePlateStyle;
  label: Phrase;
  shortLabel: Phrase;
  colorway: { fill: string; border: string };
}

const option = (
  value: RecipePlateStyle,
  label: Phrase,
  shortLabel: Phrase,
  fill: string,
  border: string,
): PlateStyleOption => ({ value, label, shortLabel, colorway: { fill, border } });

/** What generated pictures show a dish on. */
export const RECIPE_PLATE_STYLE_OPTIONS: readonly PlateStyleOption[] = [
  option('recommended', phrase('Recommended'), phrase('Recommended'), '#f4dc7a', '#b89423'),
  option('clean-ceramic', phrase('Clean ceramic'), phrase('Ceramic'), '#f4efe6', '#d5c9b8'),
  option('charcoal-stoneware', phrase('Charcoal stoneware'), phrase('Charcoal'), '#34312c', '#70695d'),
  option('shallow-bowl', phrase('Shallow bowl'), phrase('Bowl'), '#d8c9ae', '#aa9a7f'),
  option('bento-tray', phrase('Bento tray'), phrase('Bento'), '#e3d8ca', '#b9aa96'),
  option('terracotta-rim', phrase('Terracotta rim'), phrase('Terracotta'), '#b86e4e', '#884a34'),
  option('no-plate', phrase('No Plate'), phrase('No Plate'), '#eee9df', '#c9c0b0'),
];

export const DEFAULT_RECIPE_PLATE_STYLE: RecipePlateStyle = 'recommended';

export const getRecipePlateStyleOption = (value: string): PlateStyleOption | undefined =>
  RECIPE_PLATE_STYLE_OPTIONS.find((one) => one.value === value) ?? RECIPE_PLATE_STYLE_OPTIONS[0];
