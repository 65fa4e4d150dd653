import { convertDiarySpreadsheet } from '@corvanta/shared/src/api/client/convertDiarySpreadsheet.generated';
import { openArchive } from '@corvanta/shared/src/utils/openArchive';
import type { LocalFile } from '#/platform/files/localFile';
import { toFormFile } from '#/platform/files/formFile';
import { readBytes, readText } from '#/platform/files/readFile';

/** CSV text, and the name of the file or sheet that it comes from. */
export interface ReadFile {
  name: string;
  text: string;
}

const MOST_UNPACKED_BYTES = 100_000_000;
/** A large spreadsheet takes a while to send, and to read there. */
const TIMEOUT_MS = 180_000;

/** The tables in a file that somebody picked: it may be one, an archive of several, or a spreadsheet. */
export async function readPickedFile(file: LocalFile): Promise<ReadFile[]> {
  const name = file.name.toLowerCase();
  if (/\.xls[xm]?$/.test(name)) return convertSpreadsheet(file);
  if (!name.endsWith('.zip')) return [{ name: file.name, text: await readText(file.uri) }];
  const archive = openArchive(await readBytes(file.uri), MOST_UNPACKED_BYTES);
  return diaryFilesOf(archive.paths).map((place) => ({
    name: archive.paths[place]?.split('/').at(-1) ?? '',
    text: new TextDecoder().decode(archive.read(place)),
  }));
}

/** The places of the files with food among all that an app exports. */
export function diaryFilesOf(paths: readonly string[]): number[] {
  const tables = [...paths.keys()].filter((place) => {
    const path = paths[place] ?? '';
    return /\.csv$/i.test(path) && !/exercise|measurement|weight|water|goal/i.test(path);
  });
  const named = tables.filter((place) => /nutrition|food|diary/i.test(paths[place] ?? ''));
  return named.length > 0 ? named : tables;
}

async function convertSpreadsheet(file: LocalFile): Promise<ReadFile[]> {
  const form = { file: await toFormFile(file) };
  const { data } = await convertDiarySpreadsheet('me', form, { timeoutMs: TIMEOUT_MS });
  return data.sheets.map(({ name, csv }) => ({ name: `${file.name} · ${name}`, text: csv }));
}
