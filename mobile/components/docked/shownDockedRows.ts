import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The tops of the docked rows on focused screens, and the highest of them. */
export function createShownDockedRows() {
  const tops = new Map<number, number>();
  const highest = createExternalStore<number | undefined>({ initialValue: undefined });
  let lastNumber = 0;

  const recompute = () => void highest.set(tops.size > 0 ? Math.max(...tops.values()) : undefined);

  /** Returns how to take the row away again. */
  const register = (top: number) => {
    lastNumber += 1;
    const number = lastNumber;
    tops.set(number, top);
    recompute();
    return () => {
      tops.delete(number);
      recompute();
    };
  };
  return { register, highest };
}

export const shownDockedRows = createShownDockedRows();
