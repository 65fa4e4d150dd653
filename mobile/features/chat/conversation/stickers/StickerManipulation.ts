import type { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createContext, use } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** The sticker under two fingers, which may lie anywhere on the conversation. */
export interface StickerManipulation {
  activeId: SharedValue<string | null>;
  scale: SharedValue<number>;
  rotation: SharedValue<number>;
  /** Tells which sticker was picked up, and each time that the fingers have let go of it. */
  handled: ReturnType<typeof createListeners<[stickerId: string]>>;
}

export const StickerManipulationContext = createContext<StickerManipulation | null>(null);
export const useStickerManipulation = () => use(StickerManipulationContext);

export const SMALLEST_STICKER = 0.5;
export const LARGEST_STICKER = 3;

export function limitScale(scale: number) {
  'worklet';
  return Math.min(LARGEST_STICKER, Math.max(SMALLEST_STICKER, scale));
}
