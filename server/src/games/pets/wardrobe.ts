import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type RevuruWardrobe, unpackCatalogue } from '@corvanta/shared/src/games/pets/catalogue';
import type { PackedCatalogue } from '@corvanta/shared/src/games/pets/packed';
import { MEDIA_FOLDER } from '../../api/content/content.ts';

let wardrobe: RevuruWardrobe | undefined;

/** What pets can wear, and what it costs: the file that the app reads, too. */
export const readWardrobe = (): RevuruWardrobe =>
  (wardrobe ??= unpackCatalogue(
    JSON.parse(readFileSync(join(MEDIA_FOLDER, 'revuru/wardrobe.json'), 'utf8')) as PackedCatalogue,
  ));
