/*
 * Draws the effects around a pet, each as a function that paints fixed places of the canvas in the
 * kit's colours. What is set with the front flag ends up over the pet, and the rest under it, so
 * the choice of layer decides what may hide what. Pixel text in front leaves the pet's pixels out,
 * unless putClear finds no room and forces it. Within a layer, later drawing replaces earlier
 * drawing, so the order of the calls matters. Nothing random is used and no state is kept, so the
 * same pet and colours give the same picture. EFFECTS is how callers reach an effect by its name.
 */
import { type AuraCanvas, clearOf, corner, put, putAt } from './auraCanvas.ts';
import { GLYPHS, MOTIFS, SPINNER, STARS } from './motifs.table.ts';
import { bill, blob, bubble, candle, flame } from './shapes.ts';

type Effect = (canvas: AuraCanvas) => void;
type Place = readonly [x: number, y: number];

/**
 * Expects exactly one space between groups. A second one would add an empty group, which reads as
 * 0 and puts something at 0,0.
 */
const numbers = (text: string) => text.split(' ').map((part) => part.split(',').map(Number));
/** "1,2 3,4" as places. */
const points = (text: string) => numbers(text).map(([x = 0, y = 0]): Place => [x, y]);
/**
 * Like points, but with a third number, whose meaning is up to the caller: a radius, a length, a
 * size or a shift.
 */
const triples = (text: string) => numbers(text).map(([a = 0, b = 0, c = 0]) => [a, b, c] as const);

/** The first colour there becomes the second. */
const recolored = (art: string) => art.replace(/[1-4]/g, (tone) => String(Number(tone) + 4));

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Behind the pet, where it isn't. */
function behind({ solid, set }: AuraCanvas, x: number, y: number, color: number): void {
  if (!solid(x, y)) set(x, y, color);
}

/** An ellipse that goes around the pet: the near half in front of it, the far half behind. */
function ring(
  canvas: AuraCanvas,
  [cx, cy, rx, ry]: readonly [number, number, number, number],
  far: readonly [number, number],
): void {
  // One degree moves a point by at most 41 * π / 180, or about 0.72 pixels, with the widest radius
  // used here, so the line has no gaps. A much larger ring would need finer steps.
  for (let degree = 0; degree < 360; degree += 1) {
    const [cos, sin] = [Math.cos(radians(degree)), Math.sin(radians(degree))];
    const [x, y] = [Math.round(cx + rx * cos), Math.round(cy + ry * sin)];
    // y grows downwards, so a positive sine is the lower, near half. It is set without asking
    // whether the pet is there, which is how it passes over the pet.
    if (sin > 0) {
      canvas.set(x, y, canvas.main(1), true);
      canvas.set(x, y + 1, canvas.main(2), true);
    } else {
      behind(canvas, x, y, canvas.main(far[0]));
      behind(canvas, x, y + 1, canvas.main(far[1]));
    }
  }
}

/**
 * Streaks that trail off to the left of the pet. Each starts from the first pixel of the pet in
 * its row, so they follow its outline, and a row without any pet gets none.
 */
const speed: Effect = (canvas) => {
  const { w, solid, set, main, accent } = canvas;
  const lengths = [15, 10, 18, 12, 16, 9];
  [39, 46, 55, 66, 76, 85].forEach((y, k) => {
    const first = Array.from({ length: w }, (_cell, x) => x).find((x) => solid(x, y));
    const length = lengths[k] ?? 0;
    if (first === undefined) return;
    // Leaves a gap that alternates between 2 and 3 empty pixels.
    const start = first - (3 + (k % 2));
    for (let i = 0; i < length && start - i >= 0; i += 1) {
      // The third nearest to the pet has the first colour. With a length of 15 that is i from 0 to
      // 4, and 5 to 14 get the second.
      const color = i < length / 3 ? main(1) : accent(2);
      set(start - i, y, color);
      // Every other streak is thicker in its middle: with a length of 15, the row below is filled
      // for i from 2 to 8.
      if (k % 2 === 0 && i >= 2 && i < Math.round(0.6 * length)) behind(canvas, start - i, y + 1, color);
    }
  });
};

const glow: Effect = (canvas) => {
  const { w, h, solid, set, main } = canvas;
  // Looks just at the pixels whose steps across and down add up to the distance, not at nearer
  // ones. That's why the caller asks for 1 and 2 separately.
  const isNear = (x: number, y: number, distance: number) => {
    for (let dx = -distance; dx <= distance; dx += 1) {
      const dy = distance - Math.abs(dx);
      if (solid(x + dx, y + dy) || solid(x + dx, y - dy)) return true;
    }
    return false;
  };
  for (let y = 0; y < h; y += 1) {
    for (let x = 0; x < w; x += 1) {
      if (solid(x, y)) continue;
      // A closed line right next to the pet, then a chequered one around it that makes the glow
      // fade.
      if (isNear(x, y, 1) || ((x + y) % 2 === 0 && isNear(x, y, 2))) set(x, y, main(2));
    }
  }
};

const dust: Effect = (canvas) => {
  // Each circle is x, y and radius in shares of the blob's size. In the blob of 15 by 9, the first
  // one has its centre at 4.5,5.4 and a radius of 3.24, since radii go by the height.
  const large = triples('0.3,0.6,0.36 0.62,0.45,0.42 0.85,0.68,0.28');
  const middle = triples('0.35,0.55,0.4 0.7,0.6,0.34');
  const flat = triples('0.4,0.6,0.45 0.72,0.62,0.32');
  putAt(canvas, blob(large, 15, 9), 15, 91);
  putAt(canvas, blob(middle, 9, 6), 4, 96);
  putAt(canvas, blob([[0.5, 0.5, 0.5]], 5, 4), 24, 92);
  putAt(canvas, blob(flat, 9, 5), 48, 98);
  for (const [x, y] of points('9,87 26,86 1,91 21,99 43,96')) behind(canvas, x, y, canvas.main(3));
};

const rating: Effect = (canvas) => {
  for (const x of [30, 43, 56]) put(canvas, MOTIFS.medalStar, x, 3);
};

const clouds: Effect = (canvas) => {
  const large = triples('0.28,0.6,0.3 0.58,0.42,0.38 0.84,0.64,0.26');
  const middle = triples('0.34,0.58,0.36 0.68,0.5,0.4');
  const kinds: [string, Place, Place][] = [
    [blob(large, 15, 9, true), [24, 20], [70, 18]],
    [blob(middle, 10, 7, true), [38, 9], [57, 6]],
    [blob([[0.5, 0.5, 0.5]], 6, 5, true), [15, 8], [81, 6]],
  ];
  // The first entry is the art and the rest are its places, so a kind can get more places without
  // other changes.
  for (const [art, ...places] of kinds) for (const [x, y] of places) putAt(canvas, art, x, y, true);
};

const orbit: Effect = (canvas) => {
  // Drawn first, so that the planet covers the ring's right end. The moon is on the layer behind.
  ring(canvas, [48, 60, 41, 8], [3, 4]);
  put(canvas, MOTIFS.planet, 85, 62, true);
  put(canvas, MOTIFS.moon, 5, 55);
};

const money: Effect = (canvas) => {
  const notes: [string, Place, Place][] = [
    [bill(20), [12, 25], [80, 17]],
    [bill(-25), [88, 46], [5, 61]],
    [bill(0), [31, 9], [62, 5]],
  ];
  for (const [art, ...places] of notes) for (const [x, y] of places) putAt(canvas, art, x, y, true);
  const dots = points(
    '21,9 40,4 65,10 84,30 6,42 92,57 12,72 83,75 18,45 72,36 47,13 53,2 3,16 92,22 25,21 89,86 8,92 74,26',
  );
  dots.forEach(([x, y], k) => {
    if (canvas.solid(x, y)) return;
    canvas.set(x, y, canvas.main(k % 3 === 0 ? 1 : 2));
    // Odd dots grow to the right. Where they don't, those with k % 3 === 2 grow downwards instead,
    // such as 2, 8 and 14, so the dots don't all look alike.
    if (k % 2 === 1 && !canvas.solid(x + 1, y)) canvas.set(x + 1, y, canvas.main(3));
    else if (k % 3 === 2) behind(canvas, x, y + 1, canvas.main(3));
  });
};

const bubbles: Effect = (canvas) => {
  const places = points(
    '12,21 24,9 45,4 69,12 81,24 90,42 5,42 9,66 87,63 76,84 34,19 58,22 19,84 93,91 3,96',
  );
  places.forEach(([x, y], k) => {
    // Sizes take turns: 10 pixels, 7 pixels, then a single dot behind the pet.
    if (k % 3 === 2) behind(canvas, x, y, canvas.main(1));
    else putAt(canvas, bubble(k % 3 === 0 ? 10 : 7), x, y, true);
  });
};

const spring: Effect = (canvas) => {
  const motifs = [MOTIFS.flower, MOTIFS.leaf, MOTIFS.butterfly];
  const places = points(
    '12,21 21,9 36,3 63,6 78,18 87,36 6,45 90,57 3,69 81,75 28,18 50,11 92,22 10,32 17,88',
  );
  // Three motifs and two colourings take turns, so a combination comes back after six places: 0 is
  // a flower in the first colour, 3 is one in the second.
  places.forEach(([x, y], k) => {
    const art = motifs[k % motifs.length] ?? MOTIFS.flower;
    putAt(canvas, k % 2 ? recolored(art) : art, x, y, true);
  });
  // Comes last, to lie over the motifs near it. Its own g has to win over the grey that LEGEND has
  // for that letter.
  putAt(canvas, MOTIFS.sun, 48, 22, true, { g: '#FFE88A', h: '#F5B800' });
};

const flames: Effect = (canvas) => {
  // In each row y + height is 101, so all flames stand on the same line. Whoever changes a height
  // must change y too. The pairs are a left edge and a lean, not places.
  const rows: [width: number, height: number, y: number, flames: Place[]][] = [
    [13, 22, 79, points('-1,-1.5 21,1.5 62,-1 82,2')],
    [10, 15, 86, points('11,1 38,-1 52,1.5 73,-1.5')],
    [7, 10, 91, points('31,1 91,-1')],
  ];
  // From the tallest to the smallest, so that the small flames aren't hidden behind the large
  // ones.
  for (const [width, height, y, list] of rows) {
    for (const [x, lean] of list) put(canvas, flame(width, height, lean), x, y);
  }
  const embers = points('9,75 30,70 72,69 90,75 18,64 84,66');
  for (const [x, y] of embers) behind(canvas, x, y, canvas.accent(1));
};

const thunder: Effect = (canvas) => {
  put(canvas, MOTIFS.bolt, 2, 14, true);
  for (const [x, y] of points('76,6 80,42')) put(canvas, recolored(MOTIFS.bolt), x, y, true);
};

/**
 * The candles climb from the lower left to the upper right, with a gap in the middle columns.
 * Those that end with false are falling and get the second colour.
 */
const stocks: Effect = (canvas) => {
  candle(canvas, 1, 74, 84, 71, 87);
  candle(canvas, 7, 77, 81, 75, 84, false);
  candle(canvas, 13, 64, 76, 61, 79);
  candle(canvas, 19, 55, 66, 52, 69);
  candle(canvas, 74, 40, 52, 36, 55);
  candle(canvas, 80, 44, 48, 42, 51, false);
  candle(canvas, 86, 25, 40, 21, 43);
  candle(canvas, 92, 8, 25, 4, 28);
};

const spotlight: Effect = (canvas) => {
  const { w, main } = canvas;
  put(canvas, MOTIFS.lamp, 42, 0);
  for (let y = 9; y <= 96; y += 1) {
    // The cone widens by 0.26 on each side per row, from 5 at the top to about 27.6 in row 96,
    // which fits the pool of light with its radius of 28.
    const half = 5 + (y - 9) * 0.26;
    for (let x = 0; x < w; x += 1) {
      // Below 0 is outside the cone. The outermost pixel on each side is a closed edge, and the
      // inside is chequered so that it looks see-through.
      const fromEdge = half - Math.abs(x - 48);
      if (fromEdge < 0) continue;
      if (fromEdge < 1) behind(canvas, x, y, main(2));
      else if ((x + y) % 2 === 0) behind(canvas, x, y, main(1));
    }
  }
  // The pool comes after the cone, and replaces its lowest rows.
  for (let y = 92; y <= 100; y += 1) {
    const u = y + 0.5 - 96;
    for (let x = 0; x < w; x += 1) {
      const outer = ((x + 0.5 - 48) / 28) ** 2 + (u / 4) ** 2;
      const inner = ((x + 0.5 - 50) / 20) ** 2 + (u / 2.6) ** 2;
      if (outer > 1) continue;
      // The shadow is an ellipse 2 pixels further right than the pool. It is solid in its core and
      // chequered towards its rim.
      const isShadow = inner <= 0.6 || (inner <= 1 && (x + y) % 2 === 0);
      behind(canvas, x, y, main(isShadow ? 3 : outer > 0.7 ? 2 : 1));
    }
  }
};

/** Draws things in front where they have room, and over the pet when there is none. */
function putClear(
  canvas: AuraCanvas,
  placements: readonly ReturnType<typeof corner>[],
  offsets: readonly Place[],
): Place {
  // All placements move together by one offset, which must leave a pixel free between them and the
  // pet. If none does, the last offset is used and the art is forced over the pet, so the end of
  // each list is the fallback. The offset is returned so that callers can move what belongs to the
  // art.
  const [dx, dy, isClear] = clearOf(canvas, placements, offsets);
  for (const [art, x, y] of placements) put(canvas, art, x + dx, y + dy, true, { w: '#FFFFFF' }, !isClear);
  return [dx, dy];
}

const spinner: Effect = (canvas) => {
  const dots = SPINNER.map((art, k) => {
    // Starts at the upper right and goes anticlockwise, since negative angles point up here: the
    // first dot is centred near 54.6,7.9 and the second at 47.5,5.
    const angle = radians(-45 - 45 * k);
    return corner(art, 47.5 + 10 * Math.cos(angle), 15 + 10 * Math.sin(angle));
  });
  // 0,-2 is there twice on purpose: once as an early try, and at the end as the place to use when
  // nothing is free.
  putClear(canvas, dots, points('0,0 0,-2 33,2 35,2 -32,4 0,-2'));
};

const music: Effect = (canvas) => {
  put(canvas, MOTIFS.notes, 72, 20, true);
  put(canvas, MOTIFS.note, 5, 34, true);
};

const rain: Effect = (canvas) => {
  const circles = triples('0.2,0.68,0.28 0.44,0.42,0.4 0.7,0.52,0.34 0.88,0.72,0.2');
  // The offsets go straight up, so the vertical part is enough for the drops to stay below the
  // cloud.
  const [, raised] = putClear(canvas, [corner(blob(circles, 30, 12, true), 48, 12)], points('0,0 0,-3 0,-6'));
  const drops = points('37,21 42,25 47,20 52,24 57,21 39,29 50,29 55,28 45,26 60,26');
  for (const [x, y] of drops) {
    for (let k = 0; k < 3; k += 1) behind(canvas, x, y + k + raised, canvas.accent(k + 1));
  }
  // The splashes keep their height when the cloud is raised. Their pairs are a distance from x and
  // a fixed row.
  for (const x of [44, 53]) {
    for (const [dx, y] of points('-2,31 -1,32 1,32 2,31')) canvas.set(x + dx, y, canvas.accent(1));
  }
};

const code: Effect = (canvas) => {
  const columns = triples(
    '1,38,6 7,64,5 13,22,4 19,88,6 25,12,3 31,24,3 37,7,2 58,18,3 64,6,2 70,28,4 76,54,6 82,20,4 88,84,6 92,40,5',
  );
  // One tone for each step of a column, so lengths can't go beyond 6. A seventh glyph would find
  // no tone.
  const tones = [1, 2, 2, 3, 3, 4];
  for (const [x, y, length] of columns) {
    for (let k = 0; k < length; k += 1) {
      // The sum mixes the glyphs without chance. At x = 1 it gives 3, 8 and 13 before the
      // remainder is taken.
      const glyph = GLYPHS[(3 * x + 5 * k) % GLYPHS.length] ?? '';
      // Columns grow upwards from y: the lowest glyph is the lightest, and those above it get
      // darker.
      put(canvas, glyph.replaceAll('1', String(tones[k])), x, y - 5 * k);
    }
  }
};

const twinkles: Effect = (canvas) => {
  const points = triples(
    '14,28,2 82,22,2 8,54,1 88,48,1 25,12,1 70,9,1 37,4,0 57,3,0 4,38,0 92,33,0 12,73,0 85,70,1',
  );
  for (const [x, y, size] of points) {
    putAt(canvas, STARS[size] ?? '', x, y, true);
    // Stars of size 2 get 12 dots around them and those of size 1 get 8. Size 0 gets none, because
    // of the loop's condition.
    const [count, radius] = size === 2 ? [12, 6.5] : [8, 5];
    for (let ray = 0; size > 0 && ray < count; ray += 1) {
      const angle = radians(15 + (360 / count) * ray);
      behind(
        canvas,
        Math.round(x + radius * Math.cos(angle)),
        Math.round(y + radius * Math.sin(angle)),
        canvas.main(1),
      );
    }
  }
};

const glitch: Effect = (canvas) => {
  const { w, h, solid, set, main, accent } = canvas;
  for (let y = 0; y < h; y += 1) {
    for (let x = 0; x < w; x += 1) {
      if (solid(x, y)) continue;
      // Up to two pixels on the left get the second colour, and on the right the first. In a
      // narrow gap between parts of the pet, the left fringe wins.
      if (solid(x + 1, y) || solid(x + 2, y)) set(x, y, accent(2));
      else if (solid(x - 1, y) || solid(x - 2, y)) set(x, y, main(2));
    }
  }
  // First row, number of rows and shift. In rows 41 and 42 the pet's outline is repeated 7 pixels
  // to the right, and just what sticks out from the pet is seen. This goes over the fringes.
  for (const [from, rows, shift] of triples('41,2,7 57,1,-6 67,3,9 85,2,-8')) {
    for (let y = from; y < from + rows; y += 1) {
      for (let x = 0; x < w; x += 1)
        if (solid(x - shift, y)) behind(canvas, x, y, shift > 0 ? main(1) : accent(1));
    }
  }
  const bars: [tone: AuraCanvas['main'], x: number, y: number, width: number, height: number][] = [
    [accent, 12, 47, 5, 1],
    [accent, 15, 49, 3, 1],
    [accent, 33, 29, 4, 1],
    [accent, 8, 74, 4, 1],
    [main, 80, 61, 6, 1],
    [main, 84, 63, 3, 1],
    [main, 60, 27, 6, 1],
    [main, 79, 36, 3, 2],
  ];
  for (const [tone, left, top, width, height] of bars) {
    for (let y = top; y < top + height; y += 1)
      for (let x = left; x < left + width; x += 1) behind(canvas, x, y, tone(2));
  }
};

const idea: Effect = (canvas) => {
  // The rays are placed for a bulb that hasn't moved, so they need the offset that was found for
  // it.
  const [dx, dy] = putClear(canvas, [corner(MOTIFS.bulb, 48, 13)], points('0,0 0,-3 35,3 -34,5 0,-3'));
  const rays = points('39,5 40,6 56,5 55,6 37,12 38,12 58,12 57,12');
  for (const [x, y] of rays) behind(canvas, x + dx, y + dy, canvas.main(2));
};

const beam: Effect = (canvas) => {
  const { main } = canvas;
  const threads = new Set([21, 26, 33, 62, 69, 74]);
  for (let y = 0; y <= 94; y += 1) {
    for (let x = 14; x <= 81; x += 1) {
      // The distance to the nearer side makes the light thin out inwards: dashes of 7 in 9 pixels,
      // a full line, every second row, then every fourth pixel.
      const fromSide = Math.min(x - 14, 81 - x);
      if (fromSide === 0 && (x + y) % 9 < 7) behind(canvas, x, y, main(2));
      else if (
        fromSide === 1 ||
        (fromSide === 2 && y % 2 === 0) ||
        (fromSide === 3 && (x + y) % 4 === 0) ||
        (threads.has(x) && (y + 5 * x) % 13 < 6)
      )
        behind(canvas, x, y, main(1));
    }
  }
  // Has the same middle as the column, 47.5, and nearly its width. Its near half runs over the
  // pet's feet.
  ring(canvas, [47.5, 95, 34, 4], [2, 3]);
  for (const [x, y] of points('23,27 72,21 47,7')) putAt(canvas, MOTIFS.up, x, y, true);
  for (const [x, y] of points('29,13 65,9 19,46 76,40 37,22 59,24'))
    putAt(canvas, recolored(MOTIFS.spark), x, y, true);
};

/** By the names that pieces have for them. A map, since names come from outside. */
export const EFFECTS: ReadonlyMap<string, Effect> = new Map(
  Object.entries({
    speed,
    glow,
    dust,
    rating,
    clouds,
    orbit,
    money,
    bubbles,
    spring,
    flames,
    thunder,
    stocks,
    spotlight,
    spinner,
    music,
    rain,
    code,
    twinkles,
    glitch,
    idea,
    beam,
  }),
);
