import type { OperationTable } from './operation.ts';

/** A gym run by its staff: settings, team, roster, plans and imports. */
export const gymStaffOperations = {
  getMyOrgs: { call: 'GET /orgs/mine', answer: { type: 'MyOrgs', from: 'gyms/LiveOrg' } },
  createOrg: {
    call: 'POST /orgs',
    takes: 'data',
    once: true,
    answer: { type: 'OrgDetail', from: 'gyms/OrgDetail' },
  },
  getOrg: { call: 'GET /orgs/{orgId}', answer: { type: 'OrgDetail', from: 'gyms/OrgDetail' } },
  updateOrg: {
    call: 'PATCH /orgs/{orgId}',
    takes: 'data',
    answer: { type: 'OrgDetail', from: 'gyms/OrgDetail' },
  },
  updateOrgBookingRules: {
    call: 'PUT /orgs/{orgId}/booking-rules',
    takes: 'data',
    once: true,
    answer: { type: 'BookingRules', from: 'gyms/classes/BookingRules' },
  },

  getGymDeskDirectory: { call: 'GET /orgs/{orgId}/desk/directory' },

  getGymImports: { call: 'GET /orgs/{orgId}/imports' },
  getGymImport: { call: 'GET /orgs/{orgId}/imports/{importId}' },
  getGymImportConflicts: { call: 'GET /orgs/{orgId}/imports/{importId}/conflicts', takes: 'params' },

  inviteOrgStaff: {
    call: 'POST /orgs/{orgId}/invitations',
    takes: 'data',
    once: true,
    answer: { type: 'SentStaffInvitations', from: 'gyms/team/OrgTeam' },
  },
  cancelOrgInvitation: { call: 'DELETE /orgs/{orgId}/invitations/{invitationId}' },
  resendOrgInvitation: { call: 'POST /orgs/{orgId}/invitations/{invitationId}/resend', once: true },

  leaveOrg: { call: 'POST /orgs/{orgId}/leave', once: true },

  getOrgMembers: {
    call: 'GET /orgs/{orgId}/members',
    takes: 'params',
    answer: { type: 'RosterMember[]', from: 'gyms/members/MemberFile' },
  },
  addOrgMembers: {
    call: 'POST /orgs/{orgId}/members',
    takes: 'data',
    once: true,
    answer: { type: 'AddedMembers', from: 'gyms/members/MemberFile' },
  },
  getOrgMember: {
    call: 'GET /orgs/{orgId}/members/{memberId}',
    answer: { type: 'MemberFile', from: 'gyms/members/MemberFile' },
  },
  updateOrgMember: { call: 'PATCH /orgs/{orgId}/members/{memberId}', takes: 'data' },
  deleteOrgMember: { call: 'DELETE /orgs/{orgId}/members/{memberId}', once: true },
  checkInOrgMember: { call: 'POST /orgs/{orgId}/members/{memberId}/check-in', takes: 'data' },
  getMemberCredentials: { call: 'GET /orgs/{orgId}/members/{memberId}/credentials' },
  getMemberDocuments: { call: 'GET /orgs/{orgId}/members/{memberId}/documents' },
  getMemberLedger: { call: 'GET /orgs/{orgId}/members/{memberId}/ledger', takes: 'params' },
  addOrgMemberNote: {
    call: 'POST /orgs/{orgId}/members/{memberId}/notes',
    takes: 'data',
    once: true,
    answer: { type: 'MemberNote', from: 'gyms/members/MemberFile' },
  },
  deleteOrgMemberNote: { call: 'DELETE /orgs/{orgId}/members/{memberId}/notes/{noteId}' },
  addOrgMemberPass: { call: 'POST /orgs/{orgId}/members/{memberId}/passes', takes: 'data', once: true },
  updateOrgMemberPass: { call: 'PATCH /orgs/{orgId}/members/{memberId}/passes/{passId}', takes: 'data' },
  addOrgMemberPhoto: {
    call: 'POST /orgs/{orgId}/members/{memberId}/photos',
    takes: 'data',
    once: true,
    answer: { type: 'MemberPhoto', from: 'gyms/members/MemberFile' },
  },
  updateOrgMemberPhoto: { call: 'PATCH /orgs/{orgId}/members/{memberId}/photos/{photoId}', takes: 'data' },
  deleteOrgMemberPhoto: { call: 'DELETE /orgs/{orgId}/members/{memberId}/photos/{photoId}' },
  restartOrgMember: {
    call: 'POST /orgs/{orgId}/members/{memberId}/restart',
    takes: 'data',
    answer: { type: 'RestartedMember', from: 'gyms/members/MemberFile' },
  },

  getGymPlans: {
    call: 'GET /orgs/{orgId}/plans',
    answer: { type: 'GymPlans', from: 'gyms/offers/GymPlans' },
  },
  updateGymPlan: { call: 'PATCH /orgs/{orgId}/plans/{planId}', takes: 'data' },
  archiveGymPlan: { call: 'POST /orgs/{orgId}/plans/{planId}/archive', takes: 'data' },
  getGymPlanHistory: { call: 'GET /orgs/{orgId}/plans/{planId}/history' },
  moveGymPlanMembers: { call: 'POST /orgs/{orgId}/plans/{planId}/move-members', takes: 'data' },

  getOrgTeam: { call: 'GET /orgs/{orgId}/staff', answer: { type: 'OrgTeam', from: 'gyms/team/OrgTeam' } },
  updateOrgStaff: { call: 'PATCH /orgs/{orgId}/staff/{staffId}', takes: 'data' },
  removeOrgStaff: { call: 'DELETE /orgs/{orgId}/staff/{staffId}', once: true },
  getStaffCredentials: { call: 'GET /orgs/{orgId}/staff/{staffId}/credentials' },

  transferOrg: { call: 'POST /orgs/{orgId}/transfer', takes: 'data' },
} satisfies OperationTable;
