import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { useEffect, useRef, useState } from 'react';
import { getFoodByBarcode } from '@corvanta/shared/src/api/client/getFoodByBarcode.generated';
import { haptics } from '#/lib/haptics/haptics';
import { findOwnFood } from '../custom-food/findOwnFood';
import { lookupOpenFoodFactsBarcode, prewarmOpenFoodFacts } from '../open-food-facts/openFoodFacts';
import { type FoundFood, settleBarcodeLookup } from './settleBarcodeLookup';

export type BarcodeStatus = 'idle' | 'looking' | 'notfound';

/** The camera reads the same code several times a second, also one that nobody knows. */
const MISS_COOL_DOWN_MS = 4000;

type OnFound = (food: FoodSnapshot, code: string, source: FoundFood['source']) => void;

/** Turns a barcode into a food. It hands on one food in its life. */
export function useBarcodeFoodLookup(onFound: OnFound) {
  const [status, setStatus] = useState<BarcodeStatus>('idle');
  const [activeCode, setActiveCode] = useState('');
  const memory = useRef({ isFound: false, isLooking: false, misses: new Map<string, number>() });
  useEffect(prewarmOpenFoodFacts, []);

  const lookup = async (text: string, origin: 'camera' | 'typed' = 'camera') => {
    const { current } = memory;
    const code = text.trim();
    if (!code || current.isFound || current.isLooking) return;
    if (origin === 'camera') {
      const missedAt = current.misses.get(code);
      if (missedAt === undefined) haptics.light();
      else if (Date.now() - missedAt < MISS_COOL_DOWN_MS) return;
    }
    current.isLooking = true;
    setActiveCode(code);
    setStatus('looking');
    try {
      const off = lookupOpenFoodFactsBarcode(code);
      const found = await settleBarcodeLookup(
        findOwnFood(code)
          .catch(() => null)
          .then(async (own) => own ?? (await getFoodByBarcode(code)).data),
        off,
      );
      if (found) {
        current.isFound = true;
        onFound(toFoodSnapshot(found.food), code, found.source);
      } else {
        current.misses.set(code, Date.now());
        setStatus('notfound');
      }
    } finally {
      current.isLooking = false;
    }
  };
  return { lookup, status, activeCode };
}
