import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ReactNode } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

/** A step of a guided tour that points at a part of the screen. */
export interface TourStep {
  stepKey: string;
  name: Phrase;
  description: Phrase;
  order: number;
}

type WrapInTourZone = (children: ReactNode, step: TourStep) => ReactNode;

/** How a guided tour marks a part of the screen as a step. */
export const tourZone = createSlot<{ wrap: WrapInTourZone }>({ wrap: (children) => children });

interface MaybeTourZoneProps extends TourStep {
  active: boolean;
  children: ReactNode;
}

export function MaybeTourZone({ active, children, ...step }: MaybeTourZoneProps) {
  const { wrap } = tourZone.use();
  return active ? wrap(children, step) : children;
}
