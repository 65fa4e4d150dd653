import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MEDIA_FOLDER } from './content.ts';

const FOLDER = join(MEDIA_FOLDER, 'exercises');
const PICTURE = /(\.poster)?\.webp$/;

let codes: ReadonlyMap<string, string> | undefined;

/** The exercise that a picture shows. This server can't see: it knows the catalogue's own pictures, and no others. */
export function recognizePicture(bytes: Uint8Array): string | undefined {
  codes ??= readPictures();
  return codes.get(digestOf(bytes));
}

const readPictures = () =>
  new Map(
    readdirSync(FOLDER)
      .filter((name) => PICTURE.test(name))
      .map((name) => [digestOf(readFileSync(join(FOLDER, name))), name.replace(PICTURE, '')]),
  );

const digestOf = (bytes: Uint8Array) => createHash('sha256').update(bytes).digest('hex');
