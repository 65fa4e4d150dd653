import type { ValueSetTable } from './valueSet.ts';

export const goalsValues = {
  goalCadenceEnum: ['DAILY', 'WEEKLY', 'MONTHLY', 'TOTAL'],
  goalMeasurementTypeEnum: [
    'CHECKBOX',
    'COUNTER',
    'GOAL_COUNT',
    'STAR_RATING',
    'COUNTDOWN_TIMER',
    'EMOJI_CHOICE',
  ],
  goalTrackingSourceEnum: ['MANUAL', 'WORKOUT', 'ACTIVITY', 'STEPS', 'NUTRITION'],
  goalInstanceVisibilityEnum: ['PRIVATE', 'FOLLOWERS', 'INVITE_ONLY', 'PUBLIC'],
  goalInviteStatusEnum: ['PENDING', 'ACCEPTED', 'DECLINED', 'CANCELLED'],
  goalMemberRoleEnum: ['MEMBER', 'OWNER'],
  goalTrackingMetricEnum: [
    'COUNT',
    'DISTANCE_METERS',
    'DURATION_SECONDS',
    'ENERGY_KCAL',
    'STEPS',
    'DISTINCT_DAYS',
    'VOLUME_KG',
    'MEALS_LOGGED',
  ],
} satisfies ValueSetTable;
