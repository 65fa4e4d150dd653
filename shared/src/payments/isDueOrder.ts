import type { PaymentOrder } from './PaymentRecords.ts';

/** Whether it can be paid now. A second payment has to wait for what is said of the first one. */
export const isDueOrder = ({ status, payment }: PaymentOrder): boolean =>
  ['PENDING', 'INCOMPLETE', 'PAST_DUE'].includes(status) && payment !== 'pending';
