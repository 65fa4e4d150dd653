import type { ValueSetTable } from './valueSet.ts';

export const coachingFormsValues = {
  coachingFormBlockKindEnum: ['TEXT', 'SINGLE_CHOICE', 'MULTIPLE_CHOICE', 'RATING', 'PARAGRAPH'],
  coachingFormAssignmentStatusEnum: ['PENDING', 'SUBMITTED', 'CANCELLED'],
  coachingFormScheduleItemStatusEnum: ['PENDING', 'SUBMITTED'],
  getCoachingClientFormsQueryParamsStatusEnum: ['PENDING', 'SUBMITTED', 'CANCELLED'],
  getMyCoachingFormsQueryParamsStatusEnum: ['PENDING', 'SUBMITTED', 'CANCELLED'],
} satisfies ValueSetTable;
