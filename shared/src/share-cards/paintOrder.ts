/** While a film is made, the card is drawn without what lies above its clip, or without all the rest. */
export type PaintPhase = 'full' | 'below' | 'above';

interface Painted {
  zIndex: number;
  /** Its place in the card's list. */
  index: number;
}

/** Whether a layer covers the slot. Of equal layers the later one lies above. */
export const paintsAboveSlot = (layer: Painted, slot: Painted): boolean =>
  layer.zIndex === slot.zIndex ? layer.index > slot.index : layer.zIndex > slot.zIndex;

/** The clip itself is in neither picture. */
export function isPaintedIn(phase: PaintPhase, layer: Painted, slot: Painted | undefined): boolean {
  if (phase === 'full' || !slot) return true;
  if (layer.index === slot.index) return false;
  return paintsAboveSlot(layer, slot) === (phase === 'above');
}
