import { createExternalStore } from './createExternalStore';

/** Holds many numbers and returns the largest, or 0 without any. The release of a number may be called twice. */
export function createHeldMaximum() {
  const held = new Map<symbol, number>();
  const maximum = createExternalStore({ initialValue: 0 });
  const recompute = () => void maximum.set(Math.max(0, ...held.values()));
  const hold = (value: number) => {
    const token = Symbol('hold');
    held.set(token, value);
    recompute();
    return () => {
      held.delete(token);
      recompute();
    };
  };
  return { maximum, hold };
}
