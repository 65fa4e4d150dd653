import { createContext, use } from 'react';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';

interface AnswerCardLook {
  accent: string;
  system: MeasurementSystem;
  /** A text that begins with a calendar day, as people read one. */
  showDay: (text: string) => string;
}

/** What all parts of an answer card share. */
export const AnswerCardContext = createContext<AnswerCardLook>({
  accent: '#000000',
  system: 'metric',
  showDay: (text) => text,
});

export const useAnswerCard = () => use(AnswerCardContext);
