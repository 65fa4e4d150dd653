// Features have a direction, and so have the subjects of `shared` and the server's parts: two that import each other
// are one, or hide a third.
import { globSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';
import { STILL_UPWARDS, SUBJECTS } from './featureDirections.table.ts';
import { root } from './tools.ts';

const TESTS = /\.(test|bench)\.ts$|\/testing\//;
const IMPORTS = /(?:from|import|import\() *'((?:\.|#\/)[^']+)'/g;

const HOUSES = [
  {
    files: 'mobile/{features/*/*,workspaces/*}/**/*.{ts,tsx}',
    room: /^mobile\/(workspaces\/[^/]+|features\/[^/]+\/[^/]+)\//,
  },
  // The sets of values stand below all records, the server's operations above them.
  { files: 'shared/src/*/**/*.ts', room: /^(shared\/src\/(?:api\/valueSets|[^/]+))\// },
  { files: 'server/src/*/**/*.ts', room: /^(server\/src\/[^/]+)\// },
];

/** Where an import leads, as a path from the root. */
const resolve = (file: string, path: string) =>
  path.startsWith('#/') ? `mobile/${path.slice(2)}` : posix.join(posix.dirname(file), path);

/** For each room, the others that it imports and one file that does so. */
function readRooms({ files, room }: (typeof HOUSES)[number]) {
  const rooms = new Map<string, Map<string, string>>();
  for (const file of globSync(files, { cwd: root })) {
    const name = room.exec(file)?.[1];
    if (!name || TESTS.test(file)) continue;
    const others = rooms.get(name) ?? new Map<string, string>();
    rooms.set(name, others);
    for (const [, path = ''] of readFileSync(join(root, file), 'utf8').matchAll(IMPORTS)) {
      const other = room.exec(resolve(file, path))?.[1];
      if (other && other !== name) others.set(other, file);
    }
  }
  return rooms;
}

function findCircles(rooms: ReturnType<typeof readRooms>) {
  const done = new Set<string>();
  const follow = (room: string, way: string[]) => {
    for (const [other, file] of rooms.get(room) ?? []) {
      const start = way.indexOf(other);
      if (start >= 0) {
        process.exitCode = 1;
        console.log(`${[...way.slice(start), other].join(' → ')}: ${file} closes the circle.`);
      } else if (!done.has(other)) follow(other, [...way, other]);
    }
    done.add(room);
  };
  for (const room of rooms.keys()) if (!done.has(room)) follow(room, [room]);
}

for (const house of HOUSES) findCircles(readRooms(house));

/** Names what a subject of features imports of a higher one, unless it has been known for long. */
function findUpwardImports() {
  const known = new Set(STILL_UPWARDS);
  const unseen = new Set(STILL_UPWARDS);
  const subjectOf = (path: string) => /^mobile\/features\/([^/]+)\//.exec(path)?.[1];
  const heightOf = (subject: string) => SUBJECTS.toReversed().indexOf(subject);
  for (const file of globSync('mobile/features/*/**/*.{ts,tsx}', { cwd: root })) {
    const subject = subjectOf(file);
    if (!subject || TESTS.test(file)) continue;
    for (const [, path = ''] of readFileSync(join(root, file), 'utf8').matchAll(IMPORTS)) {
      const target = resolve(file, path);
      const other = subjectOf(target);
      if (!other || heightOf(other) <= heightOf(subject)) continue;
      const upward = `${subject} → ${target.replace('mobile/features/', '')}`;
      unseen.delete(upward);
      if (known.has(upward)) continue;
      process.exitCode = 1;
      console.log(`${upward}: ${file} imports upwards, see scripts/featureDirections.table.ts.`);
    }
  }
  if (unseen.size > 0) console.log(`Upwards no longer, take it off the table: ${[...unseen].join(', ')}`);
}
findUpwardImports();
