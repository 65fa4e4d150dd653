import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isOptimHomeEquipmentCode, sameEquipment } from '@corvanta/shared/src/training/optim/homeEquipment';
import type { RequestWords } from '../words/readRequestWords.ts';

/** Whether somebody has one of the pieces that do for it: a kettlebell, where a dumbbell is usual. */
export const hasOneOf = (
  choice: readonly string[],
  { gymChoice = 'gym', customEquipment = [] }: RequestWords['wishes'],
) =>
  gymChoice === 'gym' ||
  choice.some((piece) =>
    gymChoice === 'home'
      ? isOptimHomeEquipmentCode(piece)
      : sameEquipment(piece).some((code) => customEquipment.includes(code)),
  );

/** Whether somebody has what an exercise usually needs. */
export const hasGear = ({ exerciseEquipment }: Exercise, wishes: RequestWords['wishes']) =>
  (exerciseEquipment?.required ?? []).every(([usual = '']) => hasOneOf([usual], wishes));
