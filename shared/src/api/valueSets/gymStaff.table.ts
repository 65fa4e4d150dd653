import type { ValueSetTable } from './valueSet.ts';

export const gymStaffValues = {
  orgRoleEnum: ['OWNER', 'ADMIN', 'COACH', 'FRONT_DESK'],
  orgInvitationKindEnum: ['STAFF', 'OWNERSHIP'],
  orgInvitationStatusEnum: ['SENT', 'DECLINED', 'EXPIRED'],
  gymMemberStatusEnum: ['INVITED', 'ACTIVE', 'LEFT', 'DECLINED'],
  gymMembershipStatusEnum: ['ACTIVE', 'TRIAL', 'PAST_DUE', 'FROZEN', 'CANCELLED'],
  gymMemberPhotoKindEnum: ['DESK_ID', 'PROGRESS', 'PROMOTION', 'COACHING', 'REFERENCE'],
  orgFloorPersonSourceEnum: ['APP', 'DESK', 'DOOR', 'KIOSK'],
  orgPassOfferKindEnum: ['PUNCHCARD', 'DAY_PASS'],
  orgRosterMemberPlanStatusEnum: ['ACTIVE', 'LEGACY', 'ARCHIVED'],
  gymPlanStatusEnum: ['ACTIVE', 'ARCHIVED', 'LEGACY'],
  gymPlanImpactMemberHeldBackEnum: [
    'CONTRACT',
    'NO_MATCHING_OPTION',
    'NO_BILLING',
    'STAYS_ON_OLD_PLAN',
    'BILLED_BY_STRIPE',
  ],
  createGymPlanRequestKindEnum: ['MEMBERSHIP', 'PUNCHCARD', 'DAY_PASS', 'ADDON'],
  updateGymPlanRequestChangeModeEnum: ['APPLY_TO_ALL', 'NEW_PLAN'],
  choicesEnum: ['KEEP', 'TAKE'],
  gymImportConflictChoiceChoiceEnum: ['KEEP', 'TAKE'],
  resolveGymImportConflictRequestChoiceEnum: ['KEEP', 'TAKE'],
  resolveGymImportConflictRequestAllEnum: ['KEEP', 'TAKE'],
} satisfies ValueSetTable;
