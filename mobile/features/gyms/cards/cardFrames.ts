export interface CardFrame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** An odd card gets a row of its own, the first one. */
const isWide = (place: number, count: number) => place === 0 && count % 2 === 1;

/** Where each of the cards lies in a grid of two columns. */
export function cardFrames(count: number, width: number, gap: number, height: number): CardFrame[] {
  const half = Math.max(0, (width - gap) / 2);
  let row = 0;
  let column = 0;
  return Array.from({ length: count }, (_, place) => {
    const y = row * (height + gap);
    if (isWide(place, count)) {
      row += 1;
      return { x: 0, y, width, height };
    }
    const frame = { x: column * (half + gap), y, width: half, height };
    row += column;
    column = 1 - column;
    return frame;
  });
}

/** The place whose middle is nearest to a point. */
export function nearestFrame(frames: readonly CardFrame[], x: number, y: number): number {
  const distances = frames.map((frame) =>
    Math.hypot(frame.x + frame.width / 2 - x, frame.y + frame.height / 2 - y),
  );
  return distances.indexOf(Math.min(...distances));
}
