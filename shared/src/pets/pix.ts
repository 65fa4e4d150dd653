/** A small picture: one 32-bit word for each pixel, row by row, with its bytes as red, green, blue and alpha. */
export interface Pix {
  readonly w: number;
  readonly h: number;
  readonly data: Uint32Array;
}

/** The picture of a pet as other screens place it, in its own pixels. */
export const REVURU_FRAME = { width: 144, height: 96, standing: 68, behind: 41, ahead: 3 };

const isOpaque = (word = 0) => word >>> 24 >= 128;

/** Brings an enlarged picture of a pet back to one pixel for each of its own. Null for anything else. */
export function spritePixels(bytes: Uint8Array, width: number, height: number): Pix | null {
  const { width: w, height: h } = REVURU_FRAME;
  const scale = width / w;
  if (!Number.isInteger(scale) || scale < 1 || height !== h * scale || bytes.length < width * height * 4)
    return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const middle = Math.floor(scale / 2);
  const data = Uint32Array.from({ length: w * h }, (_none, place) => {
    const x = (place % w) * scale + middle;
    const y = Math.floor(place / w) * scale + middle;
    return view.getUint32((y * width + x) * 4, true);
  });
  return { w, h, data };
}

/** The same picture with a line of one pixel around its shape. */
export function outlined({ w, h, data }: Pix, color: number): Pix {
  const touches = (x: number, y: number) => {
    for (let dy = -1; dy <= 1; dy += 1) {
      for (let dx = -1; dx <= 1; dx += 1) {
        const isInside = x + dx >= 0 && x + dx < w && y + dy >= 0 && y + dy < h;
        if (isInside && isOpaque(data[(y + dy) * w + x + dx])) return true;
      }
    }
    return false;
  };
  return {
    w,
    h,
    data: data.map((word, place) =>
      !isOpaque(word) && touches(place % w, Math.floor(place / w)) ? color : word,
    ),
  };
}
