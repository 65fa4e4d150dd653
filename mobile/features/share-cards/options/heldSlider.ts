let drags = 0;
let held: number | null = null;

/** Tells one drag of a slider from the next, however long the finger rests on the way. Null while none is held. */
export const heldSlider = () => held;

export function holdSlider(isHeld: boolean): void {
  held = isHeld ? (drags += 1) : null;
}
