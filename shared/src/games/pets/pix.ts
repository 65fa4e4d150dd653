import { REVURU_FRAME } from './geometry.ts';

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** A small picture: one 32-bit word for each pixel, row by row, with its bytes as red, green, blue and alpha. */
export class Pix {
  readonly w: number;
  readonly h: number;
  readonly data: Uint32Array<ArrayBuffer>;

  constructor(w: number, h: number, data = new Uint32Array(w * h)) {
    this.w = w;
    this.h = h;
    this.data = data;
  }

  isInside(x: number, y: number): boolean {
    return x >= 0 && x < this.w && y >= 0 && y < this.h;
  }

  /** 0 outside the picture. */
  get(x: number, y: number): number {
    return this.isInside(x, y) ? (this.data[y * this.w + x] ?? 0) : 0;
  }

  has(x: number, y: number): boolean {
    return this.get(x, y) >>> 24 > 0;
  }

  set(x: number, y: number, color: number): void {
    if (this.isInside(x, y)) this.data[y * this.w + x] = color;
  }

  /** The smallest box around all that is drawn. */
  bbox(): Box | null {
    let [left, top, right, bottom] = [this.w, this.h, -1, -1];
    for (const [x, y] of this.drawn()) {
      left = Math.min(left, x);
      right = Math.max(right, x);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
    return right < 0 ? null : { x: left, y: top, w: right - left + 1, h: bottom - top + 1 };
  }

  /** All pixels that are not empty, from top to bottom and from left to right. */
  *drawn(): Generator<[x: number, y: number, color: number]> {
    for (let place = 0; place < this.data.length; place += 1) {
      const color = this.data[place] ?? 0;
      if (color >>> 24 > 0) yield [place % this.w, Math.floor(place / this.w), color];
    }
  }

  /** Copies what is drawn on another picture. */
  blit(source: Pix, dx = 0, dy = 0): void {
    for (let y = 0; y < source.h; y += 1) {
      for (let x = 0; x < source.w; x += 1) {
        const color = source.data[y * source.w + x] ?? 0;
        if (color >>> 24 > 0) this.set(x + dx, y + dy, color);
      }
    }
  }

  crop(x: number, y: number, w: number, h: number): Pix {
    const part = new Pix(w, h);
    part.blit(this, -x, -y);
    return part;
  }

  /** Each pixel becomes a square of n by n. */
  scaled(n: number): Pix {
    const large = new Pix(this.w * n, this.h * n);
    for (let y = 0; y < this.h; y += 1) {
      for (let x = 0; x < this.w; x += 1) {
        const from = y * n * large.w + x * n;
        large.data.fill(this.data[y * this.w + x] ?? 0, from, from + n);
      }
      const first = y * n * large.w;
      for (let copy = 1; copy < n; copy += 1) {
        large.data.copyWithin(first + copy * large.w, first, first + large.w);
      }
    }
    return large;
  }
}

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
  return new Pix(w, h, data);
}

/** The same picture with a line of one pixel around its shape. */
export function outlined(picture: Pix, color: number): Pix {
  const isSolid = (x: number, y: number) => picture.get(x, y) >>> 24 >= 128;
  const touches = (x: number, y: number) => {
    for (let dy = -1; dy <= 1; dy += 1) {
      for (let dx = -1; dx <= 1; dx += 1) if (isSolid(x + dx, y + dy)) return true;
    }
    return false;
  };
  const { w, h, data } = picture;
  return new Pix(
    w,
    h,
    data.map((word, place) => {
      const [x, y] = [place % w, Math.floor(place / w)];
      return !isSolid(x, y) && touches(x, y) ? color : word;
    }),
  );
}
