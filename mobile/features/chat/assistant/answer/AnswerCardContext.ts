import { createContext, use } from 'react';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';

interface AnswerCardLook {
  accent: string;
  system: MeasurementSystem;
}

/** What all parts of an answer card share. */
export const AnswerCardContext = createContext<AnswerCardLook>({ accent: '#000000', system: 'metric' });

export const useAnswerCard = () => use(AnswerCardContext);
