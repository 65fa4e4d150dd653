import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { isOptimHomeEquipmentCode, sameEquipment } from '@corvanta/shared/src/optim/homeEquipment';
import type { RequestWords } from '../words/readRequestWords.ts';

/** Whether somebody has what an exercise usually needs. */
export const hasGear = (
  { exerciseEquipment }: Exercise,
  { gymChoice = 'gym', customEquipment = [] }: RequestWords['wishes'],
) =>
  gymChoice === 'gym' ||
  (exerciseEquipment?.required ?? []).every(([usual = '']) =>
    gymChoice === 'home'
      ? isOptimHomeEquipmentCode(usual)
      : sameEquipment(usual).some((code) => customEquipment.includes(code)),
  );
