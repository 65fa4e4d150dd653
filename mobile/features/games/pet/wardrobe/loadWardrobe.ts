import { type RevuruWardrobe, unpackCatalogue } from '@corvanta/shared/src/games/pets/catalogue';
import type { PackedCatalogue } from '@corvanta/shared/src/games/pets/packed';
import { STARTER_CATALOGUE } from '@corvanta/shared/src/games/pets/starter.table';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { fetchText } from '#/lib/content/fetchText';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readText } from '#/platform/files/readFile';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const URL = `${MEDIA_BASE_URL}/revuru/wardrobe.json`;
const FILE = 'wardrobe.json';
const PATIENCE_MS = 10_000;

function read(text: string): RevuruWardrobe {
  const catalogue: unknown = JSON.parse(text);
  if (!isRecord(catalogue) || !Array.isArray(catalogue.items)) throw new Error('This is no wardrobe.');
  return unpackCatalogue(catalogue as unknown as PackedCatalogue);
}

/** The newest wardrobe, or without signal the one that was read last. Nobody stands there with nothing. */
export async function loadWardrobe(): Promise<RevuruWardrobe> {
  const folder = await openDeviceFolder('revuru-wardrobe');
  try {
    const text = await fetchText(URL, PATIENCE_MS, { 'cache-control': 'no-cache' });
    const wardrobe = read(text);
    await folder.write(FILE, text).catch(reportUnexpected); // the device is full, and the wardrobe is here
    return wardrobe;
  } catch {
    const kept = folder.find(FILE);
    return kept ? read(await readText(kept)) : unpackCatalogue(STARTER_CATALOGUE);
  }
}
