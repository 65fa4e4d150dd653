import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { readBytes } from '#/platform/files/readFile';
import { readShippedFile } from '#/platform/files/readShippedFile';
import { DOWNLOADED_MODELS } from './downloadedModels.table';
import cafeLatte from './files/cafe-latte.glb';
import croissant from './files/croissant.glb';
import cross from './files/cross.glb';
import discoball from './files/discoball.glb';
import donut from './files/donut.glb';
import pineapple from './files/pineapple.glb';
import shiba from './files/shiba.glb';

const SHIPPED: Readonly<Record<string, number>> = {
  'cafe-latte': cafeLatte,
  croissant,
  cross,
  discoball,
  donut,
  pineapple,
  shiba,
};

const FOLDER = 'comparison-models';
const TIMEOUT_MS = 60_000;

/** The 3D model of a comparison item, by the name of its picture. Null for those that have only a picture. */
export async function readComparisonModel(img: string): Promise<Uint8Array<ArrayBuffer> | null> {
  const name = /([\w-]+)\.webp/.exec(img)?.[1] ?? '';
  const shipped = SHIPPED[name];
  if (shipped !== undefined) return readShippedFile(shipped);
  const wanted = DOWNLOADED_MODELS[name];
  if (!wanted) return null;
  const folder = await openDeviceFolder(FOLDER);
  const fileName = `${wanted.md5}.glb`;
  const address =
    folder.find(fileName) ??
    (await folder.download(
      { url: `${MEDIA_BASE_URL}/models/${name}.glb`, name: fileName, ...wanted },
      { timeoutMs: TIMEOUT_MS },
    ));
  return readBytes(address);
}
