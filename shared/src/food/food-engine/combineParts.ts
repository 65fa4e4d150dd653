import { type NutrientKey, type NutrientPanel, sumPanels } from '../nutrition/nutrients.ts';
import type { Origin } from './types.ts';

/** How sure a choice is. */
export const CONFIDENCE: Record<Origin, number> = {
  stated: 1,
  user: 1,
  remembered: 0.95,
  source: 0.9,
  inferred: 0.85,
  default: 0.8,
  assumed: 0.75,
  ai: 0.6,
};

/** Choices that no question needs to confirm. */
export const SETTLED_ORIGINS: readonly Origin[] = ['stated', 'user', 'remembered'];

interface Part {
  grams: number;
  nutrients: NutrientPanel;
  partial: readonly NutrientKey[];
  confidence: number;
}

/** The whole of several parts. What has more calories counts more for how sure it is. */
export function combineParts(parts: readonly Part[]) {
  const nutrients = sumPanels(parts.map((part) => part.nutrients)).total;
  const { incomplete } = sumPanels(parts.filter(hasWeight).map((part) => part.nutrients));
  const partial = [...new Set([...incomplete, ...parts.flatMap((part) => part.partial)])].filter(
    (key) => nutrients[key] !== null,
  );
  const weights = parts.map((part) => Math.max(1, part.nutrients.kcal ?? 0));
  const weight = weights.reduce((sum, value) => sum + value, 0);
  const sure = parts.reduce((sum, part, index) => sum + part.confidence * (weights[index] ?? 0), 0);
  return {
    grams: parts.reduce((sum, part) => sum + part.grams, 0),
    nutrients,
    partial,
    confidence: weight > 0 ? sure / weight : 1,
  };
}

const hasWeight = ({ grams }: Part) => grams > 0;
