import type { OwnFoods } from '@corvanta/shared/src/food/nutrition/ownFoods';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const corrections = createListeners<[OwnFoods]>();

/** Hears of the foods that the person puts right. */
export const onFoodCorrected = corrections.add;
export const tellFoodCorrected = (own: OwnFoods) => corrections.tell(own);
