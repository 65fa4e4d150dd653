import type { ValueSetTable } from './valueSet.ts';

export const coachingClientsValues = {
  coachInvitePreviewStatusEnum: ['OPEN', 'ACCEPTED'],
  coachBillingStatusStatusEnum: ['NOT_CONNECTED', 'PENDING', 'RESTRICTED', 'ENABLED', 'DISCONNECTED'],
  coachBillingPriceIntervalEnum: ['MONTH', 'YEAR', 'ONCE'],
  createCoachBillingPriceRequestIntervalEnum: ['MONTH', 'YEAR', 'ONCE'],
  createCoachBillingPriceRequestCurrencyEnum: ['usd'],
  coachBillingOrderKindEnum: ['SUBSCRIPTION', 'PAYMENT'],
  coachBillingOrderIntervalEnum: ['MONTH', 'YEAR', 'ONCE'],
  coachBillingRecordKindEnum: ['PAYMENT', 'INVOICE', 'REFUND', 'DISPUTE', 'PAYOUT'],
} satisfies ValueSetTable;
