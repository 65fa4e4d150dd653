import type { ValueSetTable } from './valueSet.ts';

export const gymMembersValues = {
  gymSlotKindEnum: ['CLASS', 'INTRO', 'OPEN', 'COACHING'],
  gymBookingStatusEnum: ['BOOKED', 'WAITLISTED', 'LATE_CANCEL', 'NO_SHOW'],
  publicOrgScheduleSlotKindEnum: ['CLASS', 'COACHING', 'INTRO', 'OPEN'],
  gymCrowdLevelEnum: ['EMPTY', 'ROOMY', 'BUSY', 'PACKED'],
  gymCrowdTrendEnum: ['QUIETER', 'USUAL', 'BUSIER'],
  gymKeytagFormatEnum: [
    'qr',
    'code128',
    'code39',
    'code93',
    'ean13',
    'ean8',
    'upc_a',
    'upc_e',
    'itf14',
    'codabar',
  ],
  memberGymClassOfferKindEnum: ['MEMBERSHIP', 'PUNCHCARD', 'DAY_PASS'],
  memberGymPassStatusEnum: ['ACTIVE', 'UPCOMING', 'USED', 'EXPIRED', 'VOID'],
  myOrgInvitationKindEnum: ['STAFF', 'OWNERSHIP'],
  myOrgInvitationStatusEnum: ['SENT', 'ACCEPTED', 'DECLINED', 'CANCELLED', 'EXPIRED'],
  orgNicheEnum: ['STRENGTH', 'CROSSFIT', 'BJJ', 'MMA', 'HYBRID', 'CLUB', 'STUDIO'],
  publicOrgViewerRoleEnum: ['OWNER', 'ADMIN', 'COACH', 'FRONT_DESK', 'PLATFORM_ADMIN'],
} satisfies ValueSetTable;
