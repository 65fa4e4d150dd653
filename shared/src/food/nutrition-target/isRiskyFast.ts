import { FASTING_PLANS } from '../nutrition/fasting/fastingPlans.ts';
import { mayProposeFasting, type Wisher } from './weightAdvice.ts';

const LONGEST = Math.max(...FASTING_PLANS.map(({ fast }) => fast));

/** Whether somebody should ask a doctor before they go without food for so many hours a day. */
export const isRiskyFast = (hours: number, person: Wisher) => hours > LONGEST || !mayProposeFasting(person);
