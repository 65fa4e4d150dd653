import { cross, type Point, type Surface, unit } from './surfaces.ts';

/** Everything of one colour. */
export interface Part {
  colour: string;
  /** From 0, like a mirror, to 1, like chalk. */
  roughness?: number;
  metal?: number;
  /** Its pieces show as facets. */
  isFaceted?: boolean;
  surfaces: readonly Surface[];
}

/** A glTF file in binary form. The model lies around the middle and fits into a ball of radius 1. */
export function toGlb(parts: readonly Part[]): Buffer {
  const shapes = parts.map(toTriangles);
  const all = shapes.flatMap(({ points }) => points);
  const middle = [0, 1, 2].map((axis) => {
    const values = all.map((point) => point[axis] ?? 0);
    return (values.reduce((a, b) => Math.min(a, b)) + values.reduce((a, b) => Math.max(a, b))) / 2;
  });
  const centred = (point: Point) => point.map((value, axis) => value - (middle[axis] ?? 0));
  const reach = all.reduce((most, point) => Math.max(most, Math.hypot(...centred(point))), 0);

  const chunks: Buffer[] = [];
  const views: object[] = [];
  const accessors: object[] = [];
  const keep = (data: Float32Array | Uint16Array, type: string, target: number, bounds = {}) => {
    const bytes = Buffer.from(data.buffer, data.byteOffset, data.byteLength);
    const offset = chunks.reduce((sum, chunk) => sum + chunk.length, 0);
    chunks.push(bytes, Buffer.alloc((4 - (bytes.length % 4)) % 4));
    views.push({ buffer: 0, byteOffset: offset, byteLength: bytes.length, target });
    const isIndex = data instanceof Uint16Array;
    accessors.push({
      bufferView: views.length - 1,
      componentType: isIndex ? 5123 : 5126,
      count: data.length / (isIndex ? 1 : 3),
      type,
      ...bounds,
    });
    return accessors.length - 1;
  };
  const primitives = shapes.map(({ points, normals, indices }, material) => {
    const places = points.map((point) => centred(point).map((value) => value / reach));
    const of = (pick: typeof Math.min) =>
      [0, 1, 2].map((axis) => Math.fround(places.map((p) => p[axis] ?? 0).reduce((a, b) => pick(a, b))));
    const bounds = { min: of(Math.min), max: of(Math.max) };
    return {
      attributes: {
        POSITION: keep(new Float32Array(places.flat()), 'VEC3', 34962, bounds),
        NORMAL: keep(new Float32Array(normals.flat()), 'VEC3', 34962),
      },
      indices: keep(new Uint16Array(indices), 'SCALAR', 34963),
      material,
    };
  });
  const binary = Buffer.concat(chunks);
  const json = Buffer.from(
    JSON.stringify({
      asset: { version: '2.0' },
      scene: 0,
      scenes: [{ nodes: [0] }],
      nodes: [{ mesh: 0, name: 'model' }],
      meshes: [{ primitives }],
      materials: parts.map(({ colour, roughness = 0.6, metal = 0 }) => ({
        doubleSided: true,
        pbrMetallicRoughness: {
          baseColorFactor: [...linear(colour), 1],
          roughnessFactor: roughness,
          metallicFactor: metal,
        },
      })),
      buffers: [{ byteLength: binary.length }],
      bufferViews: views,
      accessors,
    }),
  );
  const text = Buffer.concat([json, Buffer.alloc((4 - (json.length % 4)) % 4, ' ')]);
  const head = Buffer.alloc(12);
  head.write('glTF');
  head.writeUInt32LE(2, 4);
  head.writeUInt32LE(12 + 8 + text.length + 8 + binary.length, 8);
  return Buffer.concat([head, chunkHead(text, 'JSON'), text, chunkHead(binary, 'BIN\0'), binary]);
}

function chunkHead(content: Buffer, kind: string): Buffer {
  const head = Buffer.alloc(8);
  head.writeUInt32LE(content.length);
  head.write(kind, 4);
  return head;
}

const linear = (colour: string) =>
  [1, 3, 5].map((start) => {
    const value = Number.parseInt(colour.slice(start, start + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });

const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]];

function toTriangles({ surfaces, isFaceted }: Part) {
  const points: Point[] = [];
  const normals: Point[] = [];
  const indices: number[] = [];
  for (const { at, steps } of surfaces) {
    const [across, along] = steps;
    if (isFaceted) {
      for (let i = 0; i < across; i += 1) {
        for (let j = 0; j < along; j += 1) {
          const corners = [at(i / across, j / along), at((i + 1) / across, j / along)] as const;
          const upper = [at(i / across, (j + 1) / along), at((i + 1) / across, (j + 1) / along)] as const;
          const normal = unit(cross(minus(corners[1], upper[0]), minus(upper[1], corners[0])));
          const start = points.length;
          points.push(...corners, ...upper);
          normals.push(normal, normal, normal, normal);
          indices.push(start, start + 1, start + 2, start + 1, start + 3, start + 2);
        }
      }
      continue;
    }
    const start = points.length;
    for (let j = 0; j <= along; j += 1) {
      for (let i = 0; i <= across; i += 1) {
        const [u, v] = [i / across, j / along];
        points.push(at(u, v));
        normals.push(normalAt(at, u, v));
      }
    }
    const row = across + 1;
    for (let j = 0; j < along; j += 1) {
      for (let i = 0; i < across; i += 1) {
        const corner = start + j * row + i;
        indices.push(corner, corner + 1, corner + row, corner + 1, corner + row + 1, corner + row);
      }
    }
  }
  if (points.length > 65_535) throw new Error('A part has too many points.');
  return { points, normals, indices };
}

/** At a pole the sheet is a single point, so the normal is taken a little beside it. */
function normalAt(at: Surface['at'], u: number, v: number): Point {
  const step = 2e-3;
  const inside = Math.min(1 - 2 * step, Math.max(2 * step, v));
  return unit(
    cross(
      minus(at(u + step, inside), at(u - step, inside)),
      minus(at(u, inside + step), at(u, inside - step)),
    ),
  );
}
