import { MEAL_DIETS } from '@corvanta/shared/src/food/nutrition/dietOptions.table';
import { DIET_GLYPHS } from '../nutritionTexts.table';
import { ChoiceCards } from './ChoiceCards';

interface DietStepProps {
  a: { diet: string };
  update: (answer: { diet: string }) => void;
}

const DIETS = MEAL_DIETS.map((diet) => ({ ...diet, glyph: DIET_GLYPHS[diet.key] ?? '' }));

export const DietStep = ({ a, update }: DietStepProps) => (
  <ChoiceCards choices={DIETS} selected={[a.diet]} onPress={(diet) => update({ diet })} />
);
