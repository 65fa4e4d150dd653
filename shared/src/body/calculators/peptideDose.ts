import { clamp } from '../../utils/clamp.ts';

export interface PeptideDoseInput {
  vialMg: number;
  waterMl: number;
  doseMcg: number;
  syringeCapacityUnits: number;
}

/** How far to draw the plunger of a syringe with 100 units to the millilitre, to a tenth of a unit. */
export function calculatePeptidePullUnits({ vialMg, waterMl, doseMcg }: PeptideDoseInput): number {
  if (vialMg <= 0 || waterMl <= 0 || doseMcg <= 0) return 0;
  return Math.round((waterMl / vialMg) * (doseMcg / 10) * 10) / 10;
}

/** How full the syringe gets, from 0 to 100. */
export const calculatePeptideFillPercent = (input: PeptideDoseInput): number =>
  input.syringeCapacityUnits <= 0
    ? 0
    : clamp((calculatePeptidePullUnits(input) / input.syringeCapacityUnits) * 100, 0, 100);

export const isPeptideSyringeCapacityExceeded = (input: PeptideDoseInput): boolean =>
  calculatePeptidePullUnits(input) > input.syringeCapacityUnits;

/** No plunger draws more than there is. */
export const isPeptideVialExceeded = ({ vialMg, doseMcg }: PeptideDoseInput): boolean =>
  vialMg > 0 && doseMcg > vialMg * 1000;

export function formatPeptidePullUnits(units: number): string {
  if (!Number.isFinite(units)) return '0';
  return Number.isInteger(units) ? String(units) : units.toFixed(1);
}
