// A subject has one name in the app, on the server and in the shared code, and imports between subjects go down. Their
// folders have a direction, too: two that import each other are one, or hide a third.
import { globSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { STILL_UPWARDS, SUBJECTS } from './subjects.table.ts';
import { root } from './tools.ts';

const NOT_HELD = /\.(test|bench)\.ts$|\/testing\/|\.generated\./;
const IMPORTS = /(?:from|import|import\() *'((?:\.|#\/)[^']+)'/g;

const HOUSES = [
  { folder: 'mobile/features', room: /^mobile\/(workspaces\/[^/]+|features\/[^/]+\/[^/]+)\// },
  { folder: 'shared/src', room: /^(shared\/src\/[^/]+\/[^/]+)\// },
  // What lies at the top of a subject is a room of its own, which the others stand on.
  { folder: 'server/src', room: /^(server\/src\/[^/]+(?:\/[^/]+)?)\// },
] as const;

/** Where an import leads, as a path from the root. */
const resolve = (file: string, path: string) =>
  path.startsWith('#/') ? `mobile/${path.slice(2)}` : posix.join(posix.dirname(file), path);

const imports = globSync('{mobile/{features,workspaces},{server,shared}/src}/*/**/*.{ts,tsx}', { cwd: root })
  .filter((file) => !NOT_HELD.test(file))
  .flatMap((file) =>
    Array.from(readFileSync(join(root, file), 'utf8').matchAll(IMPORTS), ([, path = '']) => ({
      file,
      target: resolve(file, path),
    })),
  );

function fail(message: string) {
  process.exitCode = 1;
  console.log(message);
}

/** For each room, the others that it imports and one file that does so. */
function readRooms(room: RegExp) {
  const rooms = new Map<string, Map<string, string>>();
  for (const { file, target } of imports) {
    const [name, other] = [file, target].map((path) => room.exec(path)?.[1]);
    if (!name || !other || name === other) continue;
    const others = rooms.get(name) ?? new Map<string, string>();
    rooms.set(name, others.set(other, file));
  }
  return rooms;
}

function findCircles(rooms: ReturnType<typeof readRooms>) {
  const done = new Set<string>();
  const follow = (room: string, way: string[]) => {
    for (const [other, file] of rooms.get(room) ?? []) {
      const start = way.indexOf(other);
      if (start >= 0) fail(`${[...way.slice(start), other].join(' → ')}: ${file} closes the circle.`);
      else if (!done.has(other)) follow(other, [...way, other]);
    }
    done.add(room);
  };
  for (const room of rooms.keys()) if (!done.has(room)) follow(room, [room]);
}

/** Names what a subject imports of a higher one, unless it has been known for long. */
function findUpwardImports(folder: (typeof HOUSES)[number]['folder']) {
  const known = new Set(STILL_UPWARDS[folder]);
  const unseen = new Set(known);
  const within = (path: string) => (path.startsWith(`${folder}/`) ? path.slice(folder.length + 1) : '');
  for (const { file, target } of imports) {
    const [subject, other] = [file, target].map((path) => /^([^/]+)\//.exec(within(path))?.[1]);
    if (!subject || !other) continue;
    const place = SUBJECTS.indexOf(subject);
    if (place === -1) fail(`${folder}/${subject} has no place in scripts/subjects.table.ts.`);
    if (SUBJECTS.indexOf(other) >= place) continue;
    const upward = `${subject} → ${within(target).replace(/\.ts$/, '')}`;
    unseen.delete(upward);
    if (!known.has(upward)) fail(`${upward}: ${file} imports upwards, see scripts/subjects.table.ts.`);
  }
  if (unseen.size > 0) console.log(`Upwards no longer, take it off the table: ${[...unseen].join(', ')}`);
}

for (const { folder, room } of HOUSES) {
  findCircles(readRooms(room));
  findUpwardImports(folder);
}
