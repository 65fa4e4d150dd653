import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import type { ComponentType } from 'react';
import { createSlot } from '#/lib/stores/createSlot';

export interface CellGhostProps {
  /** The cell's address for partners: `makeCellKey`. */
  cellKey: string;
  /** The keyboard's name for its field. */
  inputId: string;
  measurementSystem: MeasurementSystem;
  /** For distances, where the exercise has a unit of its own. */
  preferredUnit?: string | null | undefined;
}

/** What lies over the value of a set and takes no touches. */
export const setCellPlaces = createSlot<{ Ghost?: ComponentType<CellGhostProps> }>({});
