import { fetchShippedPictures } from '#/platform/images/fetchShippedPictures';
import { FOOD_ICON_PICTURES } from './pictures/foodIconPictures.table';

let isAsked = false;

/** Fetches all icons at the first food, since the next one may be logged without a signal. */
export function haveFoodIconsAtHand(): void {
  if (isAsked) return;
  isAsked = true;
  const pictures = Object.values(FOOD_ICON_PICTURES).filter((picture) => picture !== undefined);
  void fetchShippedPictures(pictures);
}
