import type { BilledMembership } from './MyGymBilling.ts';

/** Whether somebody's card is charged for their membership. Others pay at the desk. */
export const isPaidByCard = ({ renewsOn, endsOn, status }: BilledMembership): boolean =>
  Boolean(renewsOn || endsOn) || status === 'FROZEN' || status === 'PAST_DUE';
