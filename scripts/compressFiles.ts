import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Fonts and WebAssembly shrink as well as texts do; pictures don't. */
const SHRINKING = /\.(js|css|html|json|svg|ttf|wasm)$/;

/** A tenth less than with half the quality. The best takes three times as long for a fiftieth more. */
const BROTLI_QUALITY = { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } };

/** Puts compressed copies beside a folder's files, which the server sends to every browser that reads them. */
export async function compressFiles(folder: string) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  await Promise.all(
    names.map(async (name) => {
      if (!SHRINKING.test(name)) return;
      const file = join(folder, name);
      const bytes = await readFile(file);
      await writeFile(`${file}.gz`, await promisify(gzip)(bytes));
      await writeFile(`${file}.br`, await promisify(brotliCompress)(bytes, BROTLI_QUALITY));
    }),
  );
}
