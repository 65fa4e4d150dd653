import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { createRequests } from '#/lib/stores/createRequests';

export interface AddFoodRequest {
  /** Without one, the meal stays as it is chosen. */
  mealSlot?: MealSlotEnum;
  /** YYYY-MM-DD. */
  date: string;
}

/**
 * Asks the add-food screen to log into a day and a meal. That screen first takes the pending request, then listens for
 * new ones.
 */
export const {
  ask: requestAddFood,
  takeWaiting: takePendingAddFood,
  onRequest: onAddFoodRequested,
} = createRequests<AddFoodRequest>();
