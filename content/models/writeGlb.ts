/*
 * Packs nodes, their triangles and their movements into one binary file: a head, a JSON
 * description and a block of numbers. `keep` appends each array to that block and returns the
 * index by which the JSON refers to it. Meshes and animations are therefore laid down first, and
 * the description is written once all offsets and the total length are known. Nodes, meshes,
 * materials and tracks refer to each other only by their position in a list, so their orders must
 * stay in step.
 */
import type { Point, Surface } from './surfaces.ts';

/** Everything of one colour. */
export interface Part {
  /** For a colour that the app chooses. */
  name?: string;
  /**
   * A hash and six hex digits, since `linear` reads pairs at places 1, 3 and 5; a short form would
   * give NaN.
   */
  colour: string;
  /** From 0, like a mirror, to 1, like chalk. */
  roughness?: number;
  metal?: number;
  /** Its pieces show as facets. */
  isFaceted?: boolean;
  surfaces: readonly Surface[];
}

/** Triangles of one colour. */
export interface Shape {
  part: Part;
  points: readonly Point[];
  normals: readonly Point[];
  /**
   * Three for each triangle, counted from 0 within this shape.
   */
  indices: readonly number[];
}

/** A piece of a model that can be found by its name and moved by itself. */
export interface ModelNode {
  name: string;
  shapes: readonly Shape[];
}

/** A movement: for each moment, where each node is and how it is turned (x, y, z and w). */
export interface ModelClip {
  name: string;
  /**
   * The outer list runs through time in even steps and needs at least two moments, as the times
   * are divided by their number less one. The inner one has an entry for each node, in the order
   * of the nodes.
   */
  moments: readonly (readonly { place: Point; turn: readonly [number, number, number, number] }[])[];
}

/**
 * The codes that glTF takes over from WebGL for number types and buffer uses.
 */
const FLOAT = 5126;
const SHORT = 5123;
const POINTS = 34962;
const INDICES = 34963;

/** A glTF file in binary form. Its clips last a second. */
export function writeGlb(nodes: readonly ModelNode[], clips: readonly ModelClip[] = []): Buffer {
  const chunks: Buffer[] = [];
  const views: object[] = [];
  const accessors: object[] = [];
  let length = 0;
  const keep = (
    data: Float32Array | Uint16Array,
    type: string,
    size: number,
    target?: number,
    bounds = {},
  ) => {
    const bytes = Buffer.from(data.buffer, data.byteOffset, data.byteLength);
    // Fills up to a multiple of 4, where the next array must start: 6 bytes get 2 more, 8 get none
    // thanks to the outer remainder.
    const padding = Buffer.alloc((4 - (bytes.length % 4)) % 4);
    chunks.push(bytes, padding);
    // Records the offset before `length` grows, and the size without padding. Animation data has
    // no target, so that key is left out.
    views.push({ buffer: 0, byteOffset: length, byteLength: bytes.length, ...(target && { target }) });
    length += bytes.length + padding.length;
    accessors.push({
      bufferView: views.length - 1,
      componentType: data instanceof Uint16Array ? SHORT : FLOAT,
      count: data.length / size,
      type,
      ...bounds,
    });
    return accessors.length - 1;
  };

  const parts: Part[] = [];
  const meshes = nodes.flatMap(({ shapes }) => {
    if (shapes.length === 0) return [];
    const primitives = shapes.map(({ part, points, normals, indices }) => {
      // Points are stored as 32-bit floats, so the bounds are rounded the same way; otherwise a
      // stored point could lie just outside them.
      const of = (pick: typeof Math.min) =>
        [0, 1, 2].map((axis) => Math.fround(points.map((p) => p[axis] ?? 0).reduce((a, b) => pick(a, b))));
      const bounds = { min: of(Math.min), max: of(Math.max) };
      // Every shape gets its own material, even if colours repeat. The index below is right only
      // because the part is added first.
      parts.push(part);
      return {
        attributes: {
          POSITION: keep(new Float32Array(points.flat()), 'VEC3', 3, POINTS, bounds),
          NORMAL: keep(new Float32Array(normals.flat()), 'VEC3', 3, POINTS),
        },
        indices: keep(new Uint16Array(indices), 'SCALAR', 1, INDICES),
        material: parts.length - 1,
      };
    });
    return [{ primitives }];
  });
  const animations = clips.map(({ name, moments }) => {
    const times = moments.map((_, index) => index / (moments.length - 1));
    const input = keep(new Float32Array(times), 'SCALAR', 1, undefined, { min: [0], max: [1] });
    // Two tracks for each node. Channels and samplers are both made from this list, so a channel's
    // own index is also that of its sampler.
    const tracks = nodes.flatMap((_, node) => {
      const places = moments.flatMap((moment) => moment[node]?.place ?? []);
      const turns = moments.flatMap((moment) => moment[node]?.turn ?? []);
      return [
        { node, path: 'translation', output: keep(new Float32Array(places), 'VEC3', 3) },
        { node, path: 'rotation', output: keep(new Float32Array(turns), 'VEC4', 4) },
      ];
    });
    return {
      name,
      channels: tracks.map(({ node, path }, sampler) => ({ sampler, target: { node, path } })),
      samplers: tracks.map(({ output }) => ({ input, output })),
    };
  });

  // Counts only nodes with shapes, just as `meshes` skips the empty ones: with shapes, none,
  // shapes, the meshes are 0, none and 1.
  let mesh = 0;
  const binary = Buffer.concat(chunks);
  const json = Buffer.from(
    JSON.stringify({
      asset: { version: '2.0' },
      scene: 0,
      scenes: [{ nodes: nodes.map((_, index) => index) }],
      nodes: nodes.map(({ name, shapes }) => (shapes.length > 0 ? { mesh: mesh++, name } : { name })),
      meshes,
      materials: parts.map(({ name, colour, roughness = 0.6, metal = 0 }) => ({
        ...(name && { name }),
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
      ...(animations.length > 0 && { animations }),
    }),
  );
  // JSON is filled up with spaces, which a parser ignores, so that the next chunk starts at a
  // multiple of 4.
  const text = Buffer.concat([json, Buffer.alloc((4 - (json.length % 4)) % 4, ' ')]);
  const head = Buffer.alloc(12);
  head.write('glTF');
  head.writeUInt32LE(2, 4);
  // The whole file: 12 bytes of head, 8 before each chunk, and both contents. With 400 and 1000
  // bytes that is 1428.
  head.writeUInt32LE(12 + 8 + text.length + 8 + binary.length, 8);
  return Buffer.concat([head, chunkHead(text, 'JSON'), text, chunkHead(binary, 'BIN\0'), binary]);
}

function chunkHead(content: Buffer, kind: string): Buffer {
  const head = Buffer.alloc(8);
  // Counts the content with its padding, but not these 8 bytes.
  head.writeUInt32LE(content.length);
  head.write(kind, 4);
  return head;
}

/**
 * glTF wants linear light, while hex colours are sRGB. For 80 the value is 128 / 255 = 0.502,
 * which becomes about 0.216; very dark values follow a straight line instead of the power.
 */
const linear = (colour: string) =>
  [1, 3, 5].map((start) => {
    const value = Number.parseInt(colour.slice(start, start + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });
