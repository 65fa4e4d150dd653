import { MEAL_DIETS } from '@corvanta/shared/src/nutrition/dietOptions.table';
import { DIET_GLYPHS } from '../nutritionTexts.table';
import { ChoiceCards } from './ChoiceCards';
import type { StepContext } from './stepContext';

const DIETS = MEAL_DIETS.map((diet) => ({ ...diet, glyph: DIET_GLYPHS[diet.key] ?? '' }));

export const DietStep = ({ a, update }: StepContext) => (
  <ChoiceCards choices={DIETS} selected={[a.diet]} onPress={(diet) => update({ diet })} />
);
