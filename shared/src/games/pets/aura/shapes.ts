/*
 * Computes shapes as pixel text, so that they can be made in several sizes and still be drawn like
 * the motifs. Each asks for every cell whether its centre is inside the shape, and picks an
 * outline, a tone or an empty place from that and from the cells around it. The text is built by
 * write and goes to put or putAt in the effects. Candles are the exception: they are drawn
 * straight onto the canvas.
 */
import type { AuraCanvas } from './auraCanvas.ts';

/** Writes pixel text cell by cell. It begins with a line break, as all art does. */
function write(width: number, height: number, cell: (x: number, y: number) => string): string {
  const line = (y: number) => Array.from({ length: width }, (_cell, x) => cell(x, y)).join('');
  return `\n${Array.from({ length: height }, (_line, y) => line(y)).join('\n')}`;
}

/**
 * The neighbours that decide what an edge is. Diagonal ones don't count, which keeps outlines
 * thin.
 */
const NEXT = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

/** A soap bubble n pixels wide. */
export function bubble(n: number): string {
  const c = n / 2;
  const from = (x: number, y: number) => [x + 0.5 - c, y + 0.5 - c] as const;
  const isInside = (x: number, y: number) => Math.hypot(...from(x, y)) <= c - 0.2;
  return write(n, n, (x, y) => {
    if (!isInside(x, y)) return '.';
    // The outline is taken from the inside of the circle, so the bubble doesn't get larger than n.
    if (!NEXT.every(([dx, dy]) => isInside(x + dx, y + dy))) return '#';
    const [px, py] = from(x, y);
    const angle = (Math.atan2(py, px) * 180) / Math.PI;
    // The middle stays empty, so that what is behind the bubble shows through. Highlights are left
    // for the band between it and the outline.
    if (Math.hypot(px, py) <= c - 2.2) return '.';
    // y grows downwards, so these angles are at the upper left. The second highlight, at the lower
    // right, needs a bubble of more than 6 pixels.
    if (angle > -165 && angle < -105) return '1';
    return n > 6 && angle > 30 && angle < 60 ? '2' : '.';
  });
}

/** A banknote, turned by an angle in degrees. */
export function bill(angle: number): string {
  const [cos, sin] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
  // Turns the cell back instead of turning the note, so the tests below can work with an upright
  // rectangle. 8.5 is the middle of the 17 cells.
  const turned = (x: number, y: number) => {
    const [dx, dy] = [x + 0.5 - 8.5, y + 0.5 - 8.5];
    return [dx * cos + dy * sin, -dx * sin + dy * cos] as const;
  };
  const isInside = (x: number, y: number) => {
    const [u, v] = turned(x, y);
    return Math.abs(u) <= 5.6 && Math.abs(v) <= 3.1;
  };
  const text = write(17, 17, (x, y) => {
    // Unlike a bubble's, this outline lies around the shape. 17 cells leave room for it at any
    // angle, since a corner is about 6.4 from the middle.
    if (!isInside(x, y)) return NEXT.some(([dx, dy]) => isInside(x + dx, y + dy)) ? '#' : '.';
    const [u, v] = turned(x, y);
    if ((u / 1.9) ** 2 + (v / 1.5) ** 2 <= 1) return '4';
    // Light falls from the upper left: top and left edges are light, bottom and right ones dark.
    if (!isInside(x, y - 1) || !isInside(x - 1, y)) return '1';
    return isInside(x, y + 1) && isInside(x + 1, y) ? '2' : '3';
  });
  // Cuts off the empty margin, the same on every line. Otherwise the note would be centred by its
  // margin too.
  const lines = text.split('\n').filter((line) => /[^.]/.test(line));
  const left = Math.min(...lines.map((line) => line.search(/[^.]/)));
  const right = Math.max(...lines.map((line) => line.replace(/\.+$/, '').length));
  return `\n${lines.map((line) => line.slice(left, right)).join('\n')}`;
}

/**
 * x is a share of the width, but y and the radius are shares of the height, so circles stay round
 * in a wide blob.
 */
type Circle = readonly [x: number, y: number, radius: number];

/** A soft shape of several circles, given in shares of its size. A flat one stands on its lowest row, as clouds do. */
export function blob(circles: readonly Circle[], width: number, height: number, isFlat = false): string {
  const [left, right] = [
    Math.min(...circles.map(([x]) => x * width)),
    Math.max(...circles.map(([x]) => x * width)),
  ];
  const isInside = (x: number, y: number) => {
    // Beyond the box nothing is inside, so a shape that is cut off there still gets an outline.
    if (x < 0 || y < 0 || x >= width || y >= height) return false;
    const [px, py] = [x + 0.5, y + 0.5];
    // Fills the gaps between the circles at the bottom. With a height of 9 this begins at row 5,
    // as 5.5 is more than 5.4.
    if (isFlat && py > height * 0.6 && px >= left - 1 && px <= right + 1) return true;
    return circles.some(
      ([cx, cy, radius]) => Math.hypot(px - cx * width, py - cy * height) <= radius * height,
    );
  };
  return write(width, height, (x, y) => {
    if (!isInside(x, y)) return '.';
    if (!NEXT.every(([dx, dy]) => isInside(x + dx, y + dy))) return '#';
    if (!isInside(x - 1, y - 2) || !isInside(x, y - 2)) return '1';
    return isInside(x + 1, y + 2) ? '2' : '3';
  });
}

/** A flame that leans to a side, in the first colour with the second one inside. */
export function flame(width: number, height: number, lean: number): string {
  const isInside = (x: number, y: number, share: number) => {
    // 0 at the bottom and 1 at the top. A smaller share gives a smaller flame on the same base.
    const up = 1 - (y + 0.5) / height;
    if (up < 0 || up > share) return false;
    // The lean grows with the square of the height, so the foot stays in place and the tip moves
    // by 2 * lean: 3 pixels for 1.5.
    const middle = width / 2 + lean * 2 * (up / share) ** 2;
    // Three quarters of the full width at the foot, and nothing at the tip.
    const half = (width / 2) * share * Math.sqrt(1 - up / share) * (0.75 + 0.5 * (up / share));
    return Math.abs(x + 0.5 - middle) <= half;
  };
  return write(width, height, (x, y) => {
    // From the inside out, because the inner flames lie within the outer one, which would
    // otherwise claim their cells.
    if (isInside(x, y, 0.45)) return '5';
    if (isInside(x, y, 0.7)) return '6';
    if (!isInside(x, y, 1)) return '.';
    // The bottom doesn't count as an edge, so no dark line closes the flame there.
    return NEXT.every(([dx, dy]) => y + dy >= height || isInside(x + dx, y + dy, 1)) ? '2' : '3';
  });
}

/** One candlestick of a stock chart: how far a day went, and where it began and ended. */
export function candle(
  canvas: AuraCanvas,
  x: number,
  bodyTop: number,
  bodyBottom: number,
  wickTop: number,
  wickBottom: number,
  rising = true,
): void {
  const draw = (column: number, row: number, color: number) => {
    if (!canvas.solid(column, row)) canvas.set(column, row, color);
  };
  // The wick comes first, and the body then covers its middle part.
  for (let row = wickTop; row <= wickBottom; row += 1) draw(x + 1, row, canvas.ink);
  const tone = rising ? canvas.main : canvas.accent;
  for (let row = bodyTop; row <= bodyBottom; row += 1) {
    for (let column = 0; column < 4; column += 1) {
      const isEdge = column === 0 || column === 3 || row === bodyTop || row === bodyBottom;
      // Matters for columns 1 and 2, as the others are edges: light on the left, darker on the
      // right, darkest in its last row.
      const inside = column === 1 ? 1 : row === bodyBottom - 1 ? 3 : 2;
      draw(x + column, row, isEdge ? canvas.ink : tone(inside));
    }
  }
}
