import { crc32, deflateSync } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

const SIDE = 192;
const COLOURS = ['#f59e0b', '#22c55e', '#38bdf8', '#f472b6', '#a78bfa', '#fb7185', '#facc15', '#2dd4bf'];

/** Stands in for the service that draws squads' icons: a few shapes, the same for the same seed. */
export function serveSquadIcons(server: FastifyInstance) {
  server.get<{ Querystring: { seed?: string; backgroundColor?: string } }>(
    '/9.x/shapes/png',
    (request, reply) => {
      const { seed = '', backgroundColor = '' } = request.query;
      const grounds = String(backgroundColor).split(',').filter(isColour);
      return reply
        .header('Content-Type', 'image/png')
        .header('Cache-Control', 'public, max-age=604800')
        .send(drawIcon(String(seed), grounds.length > 0 ? grounds : ['111827']));
    },
  );
}

const isColour = (text: string) => /^[\da-f]{6}$/i.test(text);
const toRgb = (colour: string) =>
  [0, 2, 4].map((at) => Number.parseInt(colour.replace('#', '').slice(at, at + 2), 16));

function drawIcon(seed: string, grounds: readonly string[]): Buffer {
  let state = crc32(seed);
  /** The next of the seed's numbers, below a limit. */
  const next = (limit: number) => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return (state >>> 8) % limit;
  };
  const ground = toRgb(grounds[next(grounds.length)] ?? '');
  const first = next(COLOURS.length);
  const shapes = [0, 3, 5].map((step, index) => ({
    colour: toRgb(COLOURS[(first + step) % COLOURS.length] ?? ''),
    isRound: next(2) === 0,
    x: SIDE * (0.2 + next(60) / 100),
    y: SIDE * (0.2 + next(60) / 100),
    radius: SIDE * (0.42 - index * 0.1),
    turn: next(90) * (Math.PI / 180),
  }));

  const rows = Buffer.alloc(SIDE * (SIDE * 3 + 1));
  for (let y = 0; y < SIDE; y += 1) {
    for (let x = 0; x < SIDE; x += 1) {
      let colour = ground;
      for (const shape of shapes) {
        const [dx, dy] = [x - shape.x, y - shape.y];
        const across = Math.abs(dx * Math.cos(shape.turn) + dy * Math.sin(shape.turn));
        const along = Math.abs(dy * Math.cos(shape.turn) - dx * Math.sin(shape.turn));
        const distance = shape.isRound ? Math.hypot(dx, dy) : Math.max(across, along) * 1.2;
        const share = Math.min(1, Math.max(0, shape.radius - distance + 0.5)) * 0.92;
        colour = colour.map((value, index) => value + ((shape.colour[index] ?? 0) - value) * share);
      }
      rows.set(colour.map(Math.round), y * (SIDE * 3 + 1) + 1 + x * 3);
    }
  }
  const head = Buffer.alloc(13);
  head.writeUInt32BE(SIDE, 0);
  head.writeUInt32BE(SIDE, 4);
  head.set([8, 2, 0, 0, 0], 8); // eight bits each of red, green and blue
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    toChunk('IHDR', head),
    toChunk('IDAT', deflateSync(rows)),
    toChunk('IEND', Buffer.alloc(0)),
  ]);
}

function toChunk(name: string, data: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(name, 'latin1'), data]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, sum]);
}
