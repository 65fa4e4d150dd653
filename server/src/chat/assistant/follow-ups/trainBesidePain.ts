import type { Answer } from '../Answer.ts';
import { makeWorkout } from '../answers/suggestTraining.ts';
import type { Asker } from '../Asker.ts';
import type { Further } from './Further.ts';
import { weighFurther } from './weighFurther.ts';

/** "My knee hurts", and then "so what can I do instead?": what doesn't strain it. */
export function trainBesidePain(asker: Asker, pain: string, further: Further): Answer | null {
  const { likely, isSaid } = weighFurther(further);
  const isAsked = further.wish.kind === 'training' || (isSaid('other') && likely('other') > likely('change'));
  return isAsked ? makeWorkout(asker, pain) : null;
}
