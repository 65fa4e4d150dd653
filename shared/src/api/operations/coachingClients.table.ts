import type { OperationTable } from './operation.ts';

/** Coaching as the client sees it, and the money between coach and client. */
export const coachingClientsOperations = {
  getCoaches: { call: 'GET /coaches' },
  getCoachByCode: { call: 'GET /coaches/by-code/{code}' },
  getCoachBySlug: { call: 'GET /coaches/by-slug/{slug}' },
  getCoachInvitePreview: { call: 'GET /coaches/invite/{token}' },
  getCoach: { call: 'GET /coaches/{creatorProfileId}' },
  upsertCoach: { call: 'PUT /coaches/{creatorProfileId}', takes: 'data' },

  getCoachBilling: { call: 'GET /coaching/billing' },
  getCoachStripeDashboard: { call: 'POST /coaching/billing/dashboard' },
  createCoachStripeOnboarding: { call: 'POST /coaching/billing/onboarding', takes: 'data' },
  cancelCoachBillingOrder: { call: 'POST /coaching/billing/orders/{orderId}/cancel' },
  refundCoachBillingPayment: { call: 'POST /coaching/billing/payments/{recordId}/refund', takes: 'data' },
  createCoachBillingPrice: { call: 'POST /coaching/billing/prices', takes: 'data' },
  archiveCoachBillingPrice: { call: 'DELETE /coaching/billing/prices/{priceId}' },
  reconcileCoachBilling: { call: 'POST /coaching/billing/reconcile' },
  refreshCoachStripeStatus: { call: 'POST /coaching/billing/refresh' },
  getCoachBillingStatus: { call: 'GET /coaching/billing/status' },

  getCoachingClientBilling: { call: 'GET /coaching/clients/{clientId}/billing' },
  requestCoachingClientPayment: { call: 'POST /coaching/clients/{clientId}/billing/requests', takes: 'data' },

  getMyCoaching: { call: 'GET /coaching/mine' },
  getMyCoachingBilling: { call: 'GET /coaching/mine/billing' },
  createMyCoachingCheckout: { call: 'POST /coaching/mine/billing/orders/{orderId}/checkout' },
  openMyCoachingBillingPortal: { call: 'POST /coaching/mine/billing/portal' },

  openCoachingChat: { call: 'POST /coaching/relationships/{relationshipId}/chat' },
  endCoachingRelationship: { call: 'POST /coaching/relationships/{relationshipId}/end' },
  respondToCoachingInvitation: {
    call: 'POST /coaching/relationships/{relationshipId}/respond',
    takes: 'data',
  },

  getCoachingSession: { call: 'GET /coaching/session' },
} satisfies OperationTable;
