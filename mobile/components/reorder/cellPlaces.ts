/** The start of each cell when they lie one after another, and the end of the last one. */
export const startsOf = (sizes: readonly number[]): number[] =>
  sizes.reduce<number[]>((starts, size) => [...starts, (starts.at(-1) ?? 0) + size], [0]);

// Functions of the UI thread are told here in the order in which they call one another: each takes along what is defined.

/** A cell that came while another was dragged has no place yet: it lies at the end. */
function startOf(index: number, starts: readonly number[]): number {
  'worklet';
  return starts[Math.min(index, starts.length - 1)] ?? 0;
}

function sizeOf(index: number, starts: readonly number[]): number {
  'worklet';
  return startOf(index + 1, starts) - startOf(index, starts);
}

/** The start of a cell after it was moved from one place to another. The cells in between move into the gap. */
export function startAtPlace(place: number, from: number, starts: readonly number[]): number {
  'worklet';
  return place <= from ? startOf(place, starts) : startOf(place + 1, starts) - sizeOf(from, starts);
}

/** The place at which the dragged cell would begin nearest to where it is now. */
export function nearestPlace(start: number, from: number, starts: readonly number[]): number {
  'worklet';
  const wayTo = (place: number) => Math.abs(start - startAtPlace(place, from, starts));
  let nearest = 0;
  for (let place = 1; place < starts.length - 1; place += 1) {
    if (wayTo(place) <= wayTo(nearest)) nearest = place;
  }
  return nearest;
}

/** The start of another cell while the cells make room for the dragged one. */
export function startBeside(
  index: number,
  { from, target }: { from: number; target: number },
  starts: readonly number[],
): number {
  'worklet';
  const room = sizeOf(from, starts);
  if (index > from && index <= target) return startOf(index, starts) - room;
  if (index < from && index >= target) return startOf(index, starts) + room;
  return startOf(index, starts);
}
