import { Video } from 'react-native-compressor';

/** A share card is 1080 points wide. */
const LONGER_EDGE = 1280;

/** Makes a film small enough to be sent. The share that is done goes from 0 to 1. Returns where the small one lies. */
export const compressVideo = (uri: string, onProgress: (share: number) => void): Promise<string> =>
  Video.compress(uri, { compressionMethod: 'auto', maxSize: LONGER_EDGE }, onProgress);
