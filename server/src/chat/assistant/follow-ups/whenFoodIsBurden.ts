import { CARE } from '../answers/giveCare.ts';
import type { Step } from '../Turn.ts';

const OF_TRAINING: readonly string[] = ['workout', 'training', 'program'];

/** Who has told that they hardly eat gets no weight to aim at, and no "give me cardio, then". */
export const whenFoodIsBurden: Step = ({ asker, wish, open }) => {
  const [latest] = open;
  const isBurdened =
    wish.kind === 'weightGoal'
      ? open.some(({ about }) => about === 'eating')
      : OF_TRAINING.includes(wish.kind) && latest?.about === 'eating' && !latest.mayTrain;
  return isBurdened ? { text: asker.t(CARE.eating) } : null;
};
