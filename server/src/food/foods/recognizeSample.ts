import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { MEDIA_FOLDER } from '../../api/content/content.ts';
import { readInThread } from '../../utils/threads/inThread.ts';
import { type Colours, readColours } from './readColours.ts';

const MOST_DIFFERENCE = 10;
const PHOTOS = new URL('./photoThread.ts', import.meta.url);

type SampleFolder = 'plates' | 'pantries';

const known = new Map<SampleFolder, ReadonlyMap<string, Colours>>();

/** The sample that a photo shows. This server can't see: it knows those, and no others. */
export async function recognizeSample(
  userId: string,
  folder: SampleFolder,
  photo: Uint8Array,
): Promise<string | undefined> {
  let colours: Colours;
  try {
    colours = await readInThread<Colours>(userId, PHOTOS, photo);
  } catch {
    return undefined; // Not a picture, or of another kind than the app sends.
  }
  return [...readSamples(folder)].find(([, sample]) => differenceOf(sample, colours) <= MOST_DIFFERENCE)?.[0];
}

function readSamples(folder: SampleFolder) {
  const path = join(MEDIA_FOLDER, folder);
  const samples =
    known.get(folder) ??
    new Map(
      readdirSync(path).map((file) => [basename(file, '.jpg'), readColours(readFileSync(join(path, file)))]),
    );
  known.set(folder, samples);
  return samples;
}

const differenceOf = (a: Colours, b: Colours) =>
  a.reduce((sum, value, place) => sum + Math.abs(value - (b[place] ?? 0)), 0) / a.length;
