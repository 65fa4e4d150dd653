import type { BodySide } from '../../shared/src/body/muscles/bodyFrame.ts';
import type { Figure } from './placement.ts';
import type { Point, Polygon } from '../../shared/src/body/muscles/polygon.ts';

interface Head {
  /** Where the spine goes up, the top of the skull and the chin. */
  x: number;
  top: number;
  chin: number;
  /** Half of the skull's width. */
  half: number;
}

export const HEADS: Record<Figure, Record<BodySide, Head>> = {
  masculine: {
    front: { x: 266, top: 50, chin: 168, half: 41 },
    back: { x: 225, top: 50, chin: 160, half: 41 },
  },
  feminine: {
    front: { x: 231.9, top: 52, chin: 160, half: 36.5 },
    back: { x: 231.8, top: 52, chin: 152, half: 36.5 },
  },
};

/** Half widths of a skull and its face, from the top down to the chin. */
const SKULL: readonly Point[] = [
  [0, 0.02],
  [0.015, 0.3],
  [0.05, 0.56],
  [0.11, 0.76],
  [0.19, 0.91],
  [0.29, 0.99],
  [0.4, 1],
  [0.5, 0.97],
  [0.6, 0.93],
  [0.7, 0.86],
  [0.79, 0.75],
  [0.87, 0.6],
  [0.94, 0.42],
  [0.985, 0.24],
  [1, 0.05],
];

const mirrored = (x: number, half: readonly Point[]): Polygon => [
  ...half.map(([width, y]) => [x + width, y] as const),
  ...half.toReversed().map(([width, y]) => [x - width, y] as const),
];

export function drawHead(figure: Figure, side: BodySide) {
  const { x, top, chin, half } = HEADS[figure][side];
  const tall = chin - top;
  const slim = figure === 'feminine' ? 0.93 : 1;
  const skull = mirrored(
    x,
    SKULL.map(([at, width]) => [half * width * (at > 0.6 ? slim : 1), top + at * tall] as const),
  );
  const ellipse = (cx: number, cy: number, rx: number, ry: number, lean = 0): Polygon =>
    Array.from({ length: 40 }, (_, index) => {
      const turn = (index / 40) * Math.PI * 2;
      const [u, v] = [rx * Math.cos(turn), ry * Math.sin(turn)];
      return [
        cx + u * Math.cos(lean) - v * Math.sin(lean),
        cy + u * Math.sin(lean) + v * Math.cos(lean),
      ] as const;
    });
  const ears = [-1, 1].map((way) => ellipse(x + way * (half + 1.5), top + tall * 0.53, 5.5, 12, way * 0.16));
  const neck = mirrored(x, NECKS[figure]);
  const hairLine = side === 'front' ? HAIR_FRONT[figure] : HAIR_BACK[figure];
  const crown = SKULL.filter(([at]) => at <= (hairLine[0]?.[1] ?? 0)).map(
    ([at, width]) =>
      [half * width * 1.05 + (figure === 'feminine' ? 1.2 : 0.4), top - 4 + at * (tall + 4)] as const,
  );
  const hair = mirrored(x, [
    ...crown,
    ...hairLine.map(([width, at]) => [half * width, top + at * tall] as const),
  ]);
  const bun = figure === 'feminine' ? [ellipse(x, top - 11, 17.5, 14.5)] : [];
  return { skull, neck, ears, hair: [hair], bun };
}

/** From the jaw down to the shoulders, beside the spine. */
const NECKS: Record<Figure, readonly Point[]> = {
  masculine: [
    [25, 140],
    [25, 162],
    [27.5, 173],
  ],
  feminine: [
    [17.5, 138],
    [17.2, 152],
    [18.5, 159],
    [22, 164.5],
    [28, 169],
    [38, 174],
    [54, 182],
  ],
};

/** Where the hair ends, from the ear to the middle. */
const HAIR_FRONT: Record<Figure, readonly Point[]> = {
  masculine: [
    [1.02, 0.46],
    [0.9, 0.44],
    [0.86, 0.34],
    [0.8, 0.25],
    [0.62, 0.2],
    [0.3, 0.195],
    [0, 0.2],
  ],
  feminine: [
    [1.02, 0.47],
    [0.92, 0.44],
    [0.84, 0.33],
    [0.66, 0.23],
    [0.36, 0.165],
    [0, 0.13],
  ],
};
const HAIR_BACK: Record<Figure, readonly Point[]> = {
  masculine: [
    [1.02, 0.5],
    [0.93, 0.62],
    [0.86, 0.78],
    [0.62, 0.85],
    [0.3, 0.87],
    [0, 0.87],
  ],
  feminine: [
    [1.02, 0.5],
    [0.9, 0.64],
    [0.72, 0.78],
    [0.42, 0.88],
    [0.2, 0.93],
    [0, 0.94],
  ],
};
