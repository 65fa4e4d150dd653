import type { OperationTable } from './operation.ts';

/** Coaching as the client sees it, and the money between coach and client. */
export const coachingClientsOperations = {
  getCoaches: { call: 'GET /coaches' },
  getCoachByCode: { call: 'GET /coaches/by-code/{code}' },
  getCoachBySlug: {
    call: 'GET /coaches/by-slug/{slug}',
    answer: { type: 'Coach', from: 'coaching/CoachingRecords' },
  },
  answerCoachLink: {
    call: 'POST /coaches/by-slug/{slug}/answer',
    takes: 'data',
    answer: { type: 'CoachLinkAnswer', from: 'coaching/CoachingRecords' },
  },
  getCoachInvitePreview: {
    call: 'GET /coaches/invite/{token}',
    answer: { type: 'CoachInvitePreview', from: 'coaching/CoachingRecords' },
  },
  getCoach: { call: 'GET /coaches/{creatorProfileId}' },
  upsertCoach: {
    call: 'PUT /coaches/{creatorProfileId}',
    takes: 'data',
    answer: { type: 'Coach', from: 'coaching/CoachingRecords' },
  },

  getCoachBilling: {
    call: 'GET /coaching/billing',
    answer: { type: 'CoachBilling', from: 'coaching/practice/CoachBilling' },
  },
  getCoachStripeDashboard: {
    call: 'POST /coaching/billing/dashboard',
    answer: { type: 'HostedPage', from: 'payments/PaymentRecords' },
  },
  createCoachStripeOnboarding: {
    call: 'POST /coaching/billing/onboarding',
    takes: 'data',
    answer: { type: 'HostedPage', from: 'payments/PaymentRecords' },
  },
  cancelCoachBillingOrder: {
    call: 'POST /coaching/billing/orders/{orderId}/cancel',
    answer: { type: 'PaymentOrder', from: 'payments/PaymentRecords' },
  },
  refundCoachBillingPayment: { call: 'POST /coaching/billing/payments/{recordId}/refund', takes: 'data' },
  createCoachBillingPrice: {
    call: 'POST /coaching/billing/prices',
    takes: 'data',
    answer: { type: 'CoachPrice', from: 'coaching/practice/CoachBilling' },
  },
  archiveCoachBillingPrice: { call: 'DELETE /coaching/billing/prices/{priceId}' },
  reconcileCoachBilling: { call: 'POST /coaching/billing/reconcile' },
  refreshCoachStripeStatus: {
    call: 'POST /coaching/billing/refresh',
    answer: { type: 'PaymentAccount', from: 'payments/PaymentRecords' },
  },
  getCoachBillingStatus: {
    call: 'GET /coaching/billing/status',
    answer: { type: 'PaymentAccount', from: 'payments/PaymentRecords' },
  },

  getCoachingClientBilling: {
    call: 'GET /coaching/clients/{clientId}/billing',
    answer: { type: 'ClientBilling', from: 'coaching/practice/CoachBilling' },
  },
  requestCoachingClientPayment: {
    call: 'POST /coaching/clients/{clientId}/billing/requests',
    takes: 'data',
    answer: { type: 'CoachPaymentRequest', from: 'coaching/practice/CoachBilling' },
  },

  getMyCoaching: {
    call: 'GET /coaching/mine',
    answer: { type: 'MyCoaching', from: 'coaching/CoachingRecords' },
  },
  getMyCoachingBilling: {
    call: 'GET /coaching/mine/billing',
    answer: { type: 'ClientBilling', from: 'coaching/practice/CoachBilling' },
  },
  createMyCoachingCheckout: {
    call: 'POST /coaching/mine/billing/orders/{orderId}/checkout',
    answer: { type: 'HostedPage', from: 'payments/PaymentRecords' },
  },
  openMyCoachingBillingPortal: {
    call: 'POST /coaching/mine/billing/portal',
    answer: { type: 'HostedPage', from: 'payments/PaymentRecords' },
  },

  openCoachingChat: {
    call: 'POST /coaching/relationships/{relationshipId}/chat',
    answer: { type: 'CoachingConversation', from: 'coaching/CoachingRecords' },
  },
  endCoachingRelationship: { call: 'POST /coaching/relationships/{relationshipId}/end' },
  respondToCoachingInvitation: {
    call: 'POST /coaching/relationships/{relationshipId}/respond',
    takes: 'data',
    answer: { type: 'CoachingRelationship', from: 'coaching/CoachingRecords' },
  },

  getCoachingSession: {
    call: 'GET /coaching/session',
    answer: { type: 'CoachingSession', from: 'coaching/CoachingRecords' },
  },
} satisfies OperationTable;
