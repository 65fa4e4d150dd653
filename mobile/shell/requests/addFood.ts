import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { createRequests } from '#/lib/stores/createRequests';
import { navigateToAddFood } from '../navigation/navigateFromAnywhere';

export interface AddFoodRequest {
  /** Without one, the meal stays as it is chosen. */
  mealSlot?: MealSlotEnum;
  /** YYYY-MM-DD. */
  date: string;
}

const requests = createRequests<AddFoodRequest>();

/** Opens the add-food screen for a day and a meal. */
export function requestAddFood(request: AddFoodRequest) {
  requests.ask(request);
  navigateToAddFood();
}

/** The add-food screen first takes the waiting request, and then listens for new ones. */
export const takePendingAddFood = requests.takeWaiting;
export const onAddFoodRequested = requests.onRequest;
