import type { ValueSetTable } from './valueSet.ts';

export const gymBillingValues = {
  gymBillingRecordKindEnum: ['PAYMENT', 'INVOICE', 'REFUND', 'DISPUTE', 'PAYOUT'],
  getGymBillingRecordsQueryParamsKindEnum: ['PAYMENT', 'INVOICE', 'REFUND', 'DISPUTE', 'PAYOUT'],
  gymBillingTierIntervalEnum: ['MONTH', 'YEAR', 'ONCE'],
  createGymBillingTierRequestIntervalEnum: ['MONTH', 'YEAR', 'ONCE'],
  createGymBillingTierRequestCurrencyEnum: ['usd'],
} satisfies ValueSetTable;
