import { Image } from 'expo-image';
import { fileQueue } from '../code/fileQueue';

/** Keeps pictures on the device for when there is no signal. */
export const fetchPicturesAhead = (addresses: readonly string[]): Promise<unknown> =>
  Promise.all(addresses.map((address) => fileQueue.keepTrying('media', () => fetchPicture(address))));

async function fetchPicture(address: string) {
  if (!(await Image.prefetch(address, 'disk'))) throw new Error('A picture was not fetched.');
}
