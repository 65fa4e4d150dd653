import { Asset } from 'expo-asset';
import { readBytes } from './readFile';

/** The content of a file that ships with the app, by the bundler's number for it. */
export async function readShippedFile(file: number): Promise<Uint8Array<ArrayBuffer>> {
  const asset = await Asset.fromModule(file).downloadAsync();
  return readBytes(asset.localUri ?? asset.uri);
}
