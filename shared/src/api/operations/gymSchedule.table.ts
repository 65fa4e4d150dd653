import type { OperationTable } from './operation.ts';

/** A gym's classes, squad, doors and claims on locations. */
export const gymScheduleOperations = {
  getGymClients: { call: 'GET /admin/gym-clients', takes: 'params' },

  getAdminGymLocationClaims: { call: 'GET /admin/gym-location-claims', takes: 'params' },
  rejectGymLocationClaim: { call: 'POST /admin/gym-location-claims/{claimId}/reject', takes: 'data' },

  getGymAccessSettings: { call: 'GET /orgs/{orgId}/access-settings' },

  getGymDoorCommand: { call: 'GET /orgs/{orgId}/door-commands/{commandId}' },

  getGymDoorConnectors: { call: 'GET /orgs/{orgId}/door-connectors' },

  getGymDoorEvents: { call: 'GET /orgs/{orgId}/door-events', takes: 'params' },
  getGymDoorEntrySummary: { call: 'GET /orgs/{orgId}/door-events/summary', takes: 'params' },

  getGymDoors: { call: 'GET /orgs/{orgId}/doors' },
  holdGymDoor: { call: 'POST /orgs/{orgId}/doors/{doorId}/hold', takes: 'data' },
  unlockGymDoor: { call: 'POST /orgs/{orgId}/doors/{doorId}/unlock', takes: 'data' },

  getGymLocationClaims: { call: 'GET /orgs/{orgId}/location-claims' },
  releaseGymLocationClaim: { call: 'DELETE /orgs/{orgId}/location-claims/{claimId}' },

  searchGymLocations: { call: 'GET /orgs/{orgId}/locations/search', takes: 'params' },

  getOrgSchedule: {
    call: 'GET /orgs/{orgId}/schedule',
    takes: 'params',
    answer: { type: 'OrgSchedule', from: 'gyms/classes/OrgSchedule' },
  },
  copyOrgScheduleWeek: {
    call: 'POST /orgs/{orgId}/schedule/copy-week',
    takes: 'data',
    once: true,
    answer: { type: 'CopiedWeek', from: 'gyms/classes/OrgSchedule' },
  },
  createOrgScheduleSlots: {
    call: 'POST /orgs/{orgId}/schedule/slots',
    takes: 'data',
    once: true,
    answer: { type: 'ScheduleSlot[]', from: 'gyms/classes/OrgSchedule' },
  },
  updateOrgScheduleSlot: { call: 'PATCH /orgs/{orgId}/schedule/slots/{slotId}', takes: 'data' },
  deleteOrgScheduleSlot: { call: 'DELETE /orgs/{orgId}/schedule/slots/{slotId}' },
  bookOrgScheduleSlot: {
    call: 'POST /orgs/{orgId}/schedule/slots/{slotId}/bookings',
    takes: 'data',
    once: true,
    answer: { type: 'DeskBookingOutcome', from: 'gyms/classes/OrgSchedule' },
  },
  updateOrgScheduleBooking: {
    call: 'PATCH /orgs/{orgId}/schedule/slots/{slotId}/bookings/{bookingId}',
    takes: 'data',
  },
  cancelOrgScheduleBooking: {
    call: 'DELETE /orgs/{orgId}/schedule/slots/{slotId}/bookings/{bookingId}',
    takes: 'params',
    once: true,
  },
  updateOrgClassSession: { call: 'PUT /orgs/{orgId}/schedule/slots/{slotId}/sessions/{date}', takes: 'data' },

  getGymSquad: { call: 'GET /orgs/{orgId}/squad' },
  adoptGymSquad: { call: 'POST /orgs/{orgId}/squad/adopt', takes: 'data' },
  postGymSquadAnnouncement: { call: 'POST /orgs/{orgId}/squad/announcements', takes: 'data' },
  getGymSquadCandidates: { call: 'GET /orgs/{orgId}/squad/candidates' },
  getGymSquadMembers: { call: 'GET /orgs/{orgId}/squad/members', takes: 'params' },
  removeGymSquadOffRoster: { call: 'DELETE /orgs/{orgId}/squad/off-roster/{creatorProfileId}' },
  inviteGymSquadOffRoster: { call: 'POST /orgs/{orgId}/squad/off-roster/{creatorProfileId}/invite' },
  matchGymSquadMember: {
    call: 'POST /orgs/{orgId}/squad/off-roster/{creatorProfileId}/match',
    takes: 'data',
  },
} satisfies OperationTable;
