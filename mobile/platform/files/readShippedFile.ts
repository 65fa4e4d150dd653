import { Asset } from 'expo-asset';
import { readBase64, readBytes } from './readFile';

/** The content of a file that ships with the app, by the bundler's number for it. */
export const readShippedFile = async (file: number): Promise<Uint8Array<ArrayBuffer>> =>
  readBytes(await findShippedFile(file));

/** The same as text, for pages that the app writes. */
export const readShippedBase64 = async (file: number): Promise<string> =>
  readBase64(await findShippedFile(file));

/** Where a file that ships with the app lies on this device. */
export async function findShippedFile(file: number): Promise<string> {
  const { name, type, hash, uri } = Asset.fromModule(file);
  // Android's pictures count as files by their names in the program. Described anew, they are copied into one.
  const copy = await new Asset({ name, type, hash, uri }).downloadAsync();
  return copy.localUri ?? copy.uri;
}
