import type { OperationTable } from './operation.ts';

/** Gyms as their members see them. */
export const gymMembersOperations = {
  getGymFranchises: { call: 'GET /gym-franchises', takes: 'params' },
  getGymFranchise: { call: 'GET /gym-franchises/{gymFranchiseId}' },

  getGymLocations: {
    call: 'GET /gym-locations',
    takes: 'params',
    answer: { type: 'GymLocation[]', from: 'gyms/GymLocation' },
  },
  createGymLocation: {
    call: 'POST /gym-locations',
    takes: 'data',
    answer: { type: 'GymLocation', from: 'gyms/GymLocation' },
  },
  getGymLocation: { call: 'GET /gym-locations/{gymLocationId}' },
  updateGymLocation: { call: 'PUT /gym-locations/{gymLocationId}', takes: 'data' },
  getGymLocationEquipment: { call: 'GET /gym-locations/{gymLocationId}/equipment' },

  getMyGyms: { call: 'GET /me/gyms' },
  getMyDoorKeys: { call: 'GET /me/gyms/door-keys' },
  getMyGymBilling: { call: 'GET /me/gyms/{orgId}/billing' },
  createMyGymCheckout: { call: 'POST /me/gyms/{orgId}/billing/checkout', takes: 'data' },
  createMyGymBillingPortal: { call: 'POST /me/gyms/{orgId}/billing/portal' },
  checkInToMyGym: { call: 'POST /me/gyms/{orgId}/check-in' },
  checkOutOfMyGym: { call: 'POST /me/gyms/{orgId}/check-out' },
  getMyGymClasses: { call: 'GET /me/gyms/{orgId}/classes', takes: 'params' },
  bookMyGymClass: { call: 'POST /me/gyms/{orgId}/classes/{slotId}/booking', takes: 'data' },
  cancelMyGymClass: { call: 'DELETE /me/gyms/{orgId}/classes/{slotId}/booking', takes: 'params' },
  registerMyDoorDevice: { call: 'POST /me/gyms/{orgId}/door-keys/device', takes: 'data' },
  getMyDoorUnlock: { call: 'GET /me/gyms/{orgId}/door-unlocks/{commandId}' },
  unlockMyDoor: { call: 'POST /me/gyms/{orgId}/doors/{doorId}/unlock', takes: 'data' },
  createMyDoorChallenge: { call: 'POST /me/gyms/{orgId}/doors/{doorId}/unlock/challenge' },
  joinMyGym: { call: 'POST /me/gyms/{orgId}/join' },

  getCurrentUserKeytags: { call: 'GET /me/keytags' },
  upsertCurrentUserKeytag: { call: 'PUT /me/keytags/{keytagId}', takes: 'data' },
  deleteCurrentUserKeytag: { call: 'DELETE /me/keytags/{keytagId}' },

  getPublicOrgGroupBySlug: { call: 'GET /org-groups/by-slug/{slug}' },
  getMyOrgGroups: { call: 'GET /org-groups/mine' },
  getOrgGroup: { call: 'GET /org-groups/{groupId}' },

  getOrgInvitation: { call: 'GET /org-invitations/{token}' },
  acceptOrgInvitation: { call: 'POST /org-invitations/{token}/accept' },
  declineOrgInvitation: { call: 'POST /org-invitations/{token}/decline' },

  getPublicOrgBySlug: { call: 'GET /orgs/by-slug/{slug}' },
  checkOrgSlug: { call: 'GET /orgs/slug-check', takes: 'params' },
} satisfies OperationTable;
