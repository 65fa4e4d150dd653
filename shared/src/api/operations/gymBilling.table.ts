import type { OperationTable } from './operation.ts';

/** What a gym charges its members. */
export const gymBillingOperations = {
  getGymBilling: {
    call: 'GET /orgs/{orgId}/billing',
    answer: { type: 'GymBilling', from: 'gyms/offers/MyGymBilling' },
  },
  getGymStripeBalance: { call: 'GET /orgs/{orgId}/billing/balance' },
  getCardMigration: { call: 'GET /orgs/{orgId}/billing/card-migration', takes: 'params' },
  startCardMigrationGoLive: {
    call: 'POST /orgs/{orgId}/billing/card-migration/go-live',
    takes: ['data', 'params'],
  },
  uploadCardMigrationMappingFile: {
    call: 'POST /orgs/{orgId}/billing/card-migration/mapping-file',
    takes: ['form', 'params'],
  },
  resolveCardMigrationMatch: {
    call: 'PUT /orgs/{orgId}/billing/card-migration/matches/{memberId}',
    takes: ['data', 'params'],
  },
  getCardMigrationPlan: { call: 'GET /orgs/{orgId}/billing/card-migration/plan', takes: 'params' },
  uploadCardMigrationTokenMap: {
    call: 'POST /orgs/{orgId}/billing/card-migration/token-map',
    takes: ['form', 'params'],
  },
  getGymStripeDashboard: {
    call: 'POST /orgs/{orgId}/billing/dashboard',
    answer: { type: 'HostedPage', from: 'gyms/offers/MyGymBilling' },
  },
  submitGymDisputeEvidence: {
    call: 'POST /orgs/{orgId}/billing/disputes/{recordId}/evidence',
    takes: 'data',
  },
  getGymStripeEvents: { call: 'GET /orgs/{orgId}/billing/events' },
  retryGymInvoice: { call: 'POST /orgs/{orgId}/billing/invoices/{recordId}/retry', takes: 'data' },
  cancelGymBillingMembership: { call: 'POST /orgs/{orgId}/billing/memberships/{orderId}/cancel' },
  refundGymPayment: { call: 'POST /orgs/{orgId}/billing/payments/{recordId}/refund', takes: 'data' },
  reconcileGymBilling: { call: 'POST /orgs/{orgId}/billing/reconcile' },
  getGymBillingRecords: {
    call: 'GET /orgs/{orgId}/billing/records',
    takes: 'params',
    answer: { type: 'MemberPayment[]', from: 'gyms/offers/MyGymBilling' },
  },
  refreshGymStripeStatus: {
    call: 'POST /orgs/{orgId}/billing/refresh',
    answer: { type: 'GymBilling', from: 'gyms/offers/MyGymBilling' },
  },
  getGymStripeStatus: { call: 'GET /orgs/{orgId}/billing/status' },
  archiveGymBillingTier: { call: 'DELETE /orgs/{orgId}/billing/tiers/{tierId}' },
} satisfies OperationTable;
