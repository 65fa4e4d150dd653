// Writes the encrypted catalogue file, its version and key for the app, and the plain records for the local server.
import { createCipheriv, createHash, createHmac, randomBytes } from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { hashFiles } from '../../scripts/hashFiles.ts';
import { root } from '../../scripts/tools.ts';

const FOLDER = '.build/content';
const FILE = `${FOLDER}/exerciseCache.v2.android.bin`;
const RECORDS = `${FOLDER}/exercises.json`;
const KEY = `${FOLDER}/exercise-cache.key`;
const MARK = `${FOLDER}/exercises.mark`;
const VERSION_MODULE = 'shared/src/training/exercises/catalogueVersion.generated.ts';
const KEY_MODULE = 'mobile/features/training/exercise-cache/cacheKey.generated.ts';
const SOURCES = [
  'content/exercises/**/*.*',
  'content/media/exercises/*.*',
  'shared/src/{training/exercises,body/muscles,training/equipment}/*.table.ts',
  'scripts/hashFiles.ts',
];

const SCHEMA_VERSION = 2;
const NONCE_BYTES = 12;

/** Does nothing while the tables, the media and this script are as they were at the last run. */
async function writeCatalogue() {
  process.chdir(root);
  mkdirSync(FOLDER, { recursive: true });
  const key = readKey();
  const state = hashFiles(SOURCES) + createHash('sha256').update(key).digest('hex');
  const isDone = [MARK, FILE, RECORDS, VERSION_MODULE, KEY_MODULE].every((file) => existsSync(file));
  if (isDone && readFileSync(MARK, 'utf8') === state) return;

  const { families } = await import('./families.ts');
  const { toExercises } = await import('./toExercises.ts');
  const { mediaOf } = await import('./mediaOf.ts');
  const exercises = toExercises(families, mediaOf);
  const file = encrypt(toPayload(exercises), key);
  const version = createHash('sha256').update(file).digest('hex').slice(0, 16);

  writeFileSync(FILE, file);
  writeFileSync(RECORDS, JSON.stringify(exercises));
  writeFileSync(
    VERSION_MODULE,
    `/** Which catalogue file this build expects and this server has. */
export const CATALOGUE_VERSION = {
  schemaVersion: ${SCHEMA_VERSION},
  cacheVersion: '${version}',
  exerciseCount: ${exercises.length},
};
`,
  );
  writeFileSync(
    KEY_MODULE,
    `/** Opens the catalogue file. It is the build's setting: never shown, logged or stored. */
export const EXERCISE_CACHE_KEY_BASE64: string = '${key.toString('base64')}';
`,
  );
  writeFileSync(MARK, state);
}

/** The key of the build's settings, else one that this machine made for itself. */
function readKey(): Buffer {
  const setting = process.env['EXERCISE_CACHE_KEY_BASE64'];
  if (setting) return Buffer.from(setting, 'base64');
  if (!existsSync(KEY)) {
    const mine = `${KEY}.${process.pid}`;
    writeFileSync(mine, randomBytes(32).toString('base64'), { mode: 0o600 });
    try {
      linkSync(mine, KEY);
    } catch {
      // Another set-up was quicker, and its key counts.
    }
    rmSync(mine);
  }
  return Buffer.from(readFileSync(KEY, 'utf8'), 'base64');
}

/** A line that tells how many exercises follow, then a line for each: the app reads them a few at a time. */
const toPayload = (exercises: readonly Exercise[]) =>
  [{ schemaVersion: SCHEMA_VERSION, exerciseCount: exercises.length }, ...exercises]
    .map((line) => JSON.stringify(line))
    .join('\n');

/** The nonce comes from the text, so that the same tables give the same file and the same version. */
function encrypt(text: string, key: Buffer): Buffer {
  const nonce = createHmac('sha256', key).update(text).digest().subarray(0, NONCE_BYTES);
  const cipher = createCipheriv('aes-256-gcm', key, nonce);
  return Buffer.concat([nonce, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()]);
}

await writeCatalogue();
