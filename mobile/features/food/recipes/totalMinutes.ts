import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';

/** From the first cut to the table. 0 when nobody has said. */
export const totalMinutes = ({ prepMinutes, cookMinutes }: Recipe) => (prepMinutes ?? 0) + (cookMinutes ?? 0);
