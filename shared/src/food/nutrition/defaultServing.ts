import type { FoodSnapshot } from './FoodSnapshot.ts';

export interface DefaultServing {
  /** Above 0. */
  grams: number;
  label: string;
  /** The food names no serving of known weight, so this one is a guess. */
  estimated: boolean;
}

type Served = Partial<Pick<FoodSnapshot, 'servingSizeG' | 'servingLabel'>>;

/** The serving in which a food is offered and counted. */
export function defaultServing({ servingSizeG, servingLabel }: Served): DefaultServing {
  const label = servingLabel?.trim();
  if (servingSizeG && servingSizeG > 0)
    return { grams: servingSizeG, label: label || `${Math.round(servingSizeG)} g`, estimated: false };
  const written = Number(/(\d+(?:[.,]\d+)?)\s*(?:g|ml)\b/i.exec(label ?? '')?.[1]?.replace(',', '.'));
  if (label && written > 0) return { grams: written, label, estimated: true };
  return { grams: 100, label: '100 g', estimated: true };
}
