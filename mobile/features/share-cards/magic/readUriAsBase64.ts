import { bytesToBase64 } from '@corvanta/shared/src/utils/bytesToBase64';
import { readBase64 } from '#/platform/files/readFile';

/** A photo's bytes as text. What lies elsewhere than in the device's files is asked for like a page. */
export async function readUriAsBase64(uri: string): Promise<string> {
  try {
    return await readBase64(uri);
  } catch {
    const response = await fetch(uri);
    return bytesToBase64(new Uint8Array(await response.arrayBuffer()));
  }
}
