import type { ReactNode } from 'react';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';

/** A step of a guided tour that points at a part of the screen. */
export interface TourStep {
  stepKey: string;
  name: string;
  description: string;
  order: number;
}

type WrapInTourZone = (children: ReactNode, step: TourStep) => ReactNode;

/** Marks a part of the screen as a step. The guided tours set it when they start; until then nothing is marked. */
export const tourZone = createExternalStore<{ wrap: WrapInTourZone }>({
  initialValue: { wrap: (children) => children },
});

interface MaybeTourZoneProps extends TourStep {
  active: boolean;
  children: ReactNode;
}

export function MaybeTourZone({ active, children, ...step }: MaybeTourZoneProps) {
  const { wrap } = useExternalStore(tourZone);
  return active ? wrap(children, step) : children;
}
