import type { ClassPeriod } from '../MemberGym.ts';

/** A membership that the gym gives out. */
export interface MembershipPlan {
  planId: string;
  name: string;
  monthlyPriceCents?: number | null;
  /** Null for unlimited ones. */
  classLimit?: number | null;
  classPeriod?: ClassPeriod | null;
}

export interface PassOffer {
  planId: string;
  name: string;
  priceCents?: number | null;
  /** False for what only new members may take. */
  available: boolean;
  /** Null for unlimited ones. */
  classes?: number | null;
  validDays?: number | null;
  startsOnFirstUse?: boolean;
}

/** With what somebody who had left can begin again. */
export interface RestartPlan {
  planId: string;
  name: string;
  /** How it can be paid. Empty where there is nothing to choose. */
  options: { optionId: string; priceCents: number; priceMonths: number }[];
}

export interface GymPlans {
  plans: MembershipPlan[];
  passes: PassOffer[];
  restart: RestartPlan[];
}
