import { createContext, type ReactNode, type RefObject, use } from 'react';
import type { ViewInstance } from 'react-native';

/** A control that a step of the tour points at, and what it says of it. */
export interface Zone {
  view: RefObject<ViewInstance | null>;
  name: string;
  description: string;
  /** Shows the gesture on the card. */
  demo?: ReactNode;
  /** The person tries it: what lies in the light can be used, and `complete` goes on. */
  isTried?: boolean | undefined;
}

interface TourHandle {
  /** Shows the tour from its first step. */
  start: () => void;
  /** The person has done what this step is about. */
  complete: (stepKey: string) => void;
  /** Returns how to take the zone back. */
  register: (stepKey: string, zone: Zone) => () => void;
}

export const TourContext = createContext<TourHandle | null>(null);

/** The tour around the caller. Null on a screen without one. */
export const useTour = () => use(TourContext);
