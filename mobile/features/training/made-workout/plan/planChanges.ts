import { createListeners } from '@corvanta/shared/src/utils/createListeners';

const listeners = createListeners();

/** Tells every place that shows today's workout to ask for it again. */
export const invalidateDailyPlan = listeners.tell;
export const onDailyPlanInvalid = listeners.add;
