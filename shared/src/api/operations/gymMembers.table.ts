import type { OperationTable } from './operation.ts';

/** Gyms as their members see them. */
export const gymMembersOperations = {
  getGymFranchises: { call: 'GET /gym-franchises', takes: 'params' },
  getGymFranchise: { call: 'GET /gym-franchises/{gymFranchiseId}' },

  getGymLocations: {
    call: 'GET /gym-locations',
    takes: 'params',
    answer: { type: 'GymLocation[]', from: 'people/squads/GymLocation' },
  },
  createGymLocation: {
    call: 'POST /gym-locations',
    takes: 'data',
    once: true,
    answer: { type: 'GymLocation', from: 'people/squads/GymLocation' },
  },
  getGymLocation: {
    call: 'GET /gym-locations/{gymLocationId}',
    answer: { type: 'GymLocation', from: 'people/squads/GymLocation' },
  },
  updateGymLocation: { call: 'PUT /gym-locations/{gymLocationId}', takes: 'data' },
  joinGymLocation: {
    call: 'POST /gym-locations/{gymLocationId}/join',
    answer: { type: 'CreatorSquad', from: 'people/squads/CreatorSquad' },
  },
  getGymLocationEquipment: { call: 'GET /gym-locations/{gymLocationId}/equipment' },

  getMyGyms: { call: 'GET /me/gyms', answer: { type: 'MyGyms', from: 'gyms/MemberGym' } },
  getMyDoorKeys: { call: 'GET /me/gyms/door-keys' },
  getMyGymBilling: {
    call: 'GET /me/gyms/{orgId}/billing',
    answer: { type: 'MyGymBilling', from: 'gyms/offers/MyGymBilling' },
  },
  createMyGymCheckout: {
    call: 'POST /me/gyms/{orgId}/billing/checkout',
    takes: 'data',
    answer: { type: 'HostedPage', from: 'gyms/offers/MyGymBilling' },
  },
  createMyGymBillingPortal: {
    call: 'POST /me/gyms/{orgId}/billing/portal',
    answer: { type: 'HostedPage', from: 'gyms/offers/MyGymBilling' },
  },
  checkInToMyGym: { call: 'POST /me/gyms/{orgId}/check-in' },
  checkOutOfMyGym: { call: 'POST /me/gyms/{orgId}/check-out' },
  getMyGymClasses: {
    call: 'GET /me/gyms/{orgId}/classes',
    takes: 'params',
    answer: { type: 'MyGymSchedule', from: 'gyms/MemberGym' },
  },
  bookMyGymClass: {
    call: 'POST /me/gyms/{orgId}/classes/{slotId}/booking',
    takes: 'data',
    answer: { type: 'BookingOutcome', from: 'gyms/MemberGym' },
  },
  cancelMyGymClass: {
    call: 'DELETE /me/gyms/{orgId}/classes/{slotId}/booking',
    takes: 'params',
    answer: { type: 'CancelOutcome', from: 'gyms/MemberGym' },
  },
  registerMyDoorDevice: { call: 'POST /me/gyms/{orgId}/door-keys/device', takes: 'data' },
  getMyDoorUnlock: { call: 'GET /me/gyms/{orgId}/door-unlocks/{commandId}' },
  unlockMyDoor: { call: 'POST /me/gyms/{orgId}/doors/{doorId}/unlock', takes: 'data' },
  createMyDoorChallenge: { call: 'POST /me/gyms/{orgId}/doors/{doorId}/unlock/challenge' },
  joinMyGym: { call: 'POST /me/gyms/{orgId}/join' },
  declineMyGym: { call: 'POST /me/gyms/{orgId}/decline', once: true },
  leaveMyGym: { call: 'POST /me/gyms/{orgId}/leave', once: true },

  getCurrentUserKeytags: {
    call: 'GET /me/keytags',
    answer: { type: 'StoredKeytag[]', from: 'gyms/MemberGym' },
  },
  upsertCurrentUserKeytag: {
    call: 'PUT /me/keytags/{keytagId}',
    takes: 'data',
    answer: { type: 'StoredKeytag', from: 'gyms/MemberGym' },
  },
  deleteCurrentUserKeytag: { call: 'DELETE /me/keytags/{keytagId}' },

  getPublicOrgGroupBySlug: { call: 'GET /org-groups/by-slug/{slug}' },
  getMyOrgGroups: { call: 'GET /org-groups/mine' },
  getOrgGroup: { call: 'GET /org-groups/{groupId}' },

  getOrgInvitation: {
    call: 'GET /org-invitations/{token}',
    answer: { type: 'OrgInvitation', from: 'gyms/LiveOrg' },
  },
  acceptOrgInvitation: {
    call: 'POST /org-invitations/{token}/accept',
    answer: { type: 'JoinedOrg', from: 'gyms/LiveOrg' },
  },
  declineOrgInvitation: { call: 'POST /org-invitations/{token}/decline' },

  getPublicOrgBySlug: { call: 'GET /orgs/by-slug/{slug}' },
  checkOrgSlug: {
    call: 'GET /orgs/slug-check',
    takes: 'params',
    answer: { type: 'OrgSlugCheck', from: 'gyms/OrgDetail' },
  },
} satisfies OperationTable;
