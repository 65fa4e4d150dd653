import type { Further } from './Further.ts';
import type { FollowUp } from './readFollowUp.ts';

/** As sure as a sentence has to be of what came before. */
const SURE = 0.5;
/** Of what was made just now, people say more than of what lies further back. */
const LIKELY = 0.3;

export function weighFurther({ says, isLatest }: Further) {
  const likely = (one: FollowUp) => says.get(one) ?? 0;
  return {
    likely,
    isSaid: (one: FollowUp) =>
      likely(one) > SURE || (likely(one) > LIKELY && (isLatest ? 2 : 1) * likely(one) >= likely('-')),
  };
}
