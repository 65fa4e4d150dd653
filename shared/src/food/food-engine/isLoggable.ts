import type { RealizedItem } from './types.ts';

/** An item that can be shown as understood. It may still ask something. */
export const canDescribe = ({ kind, issues, nutrients, questions }: RealizedItem) =>
  kind !== 'unknown' &&
  !issues.includes('invalid-quantity') &&
  (nutrients.kcal !== null || questions.length > 0);

/** An item that needs no further answer before it is logged. */
export const isLoggable = (item: RealizedItem) =>
  canDescribe(item) && item.nutrients.kcal !== null && !item.questions.some(({ blocking }) => blocking);
