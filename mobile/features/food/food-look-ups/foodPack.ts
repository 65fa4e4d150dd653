import { unfoldShelves } from '@corvanta/shared/src/food/food-engine/packShelves';
import { FOLDED_PACK } from './foodPack.generated';

/** What the app knows of food by itself. */
export const FOOD_PACK = unfoldShelves(FOLDED_PACK);
