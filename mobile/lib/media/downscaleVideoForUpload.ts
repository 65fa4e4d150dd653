import type { PickedMedia } from '#/platform/images/pickedImage';
import { compressVideo } from '#/platform/video/compressVideo';

/** Makes a film small enough to be sent, where the device can do that. */
export async function downscaleVideoForUpload(video: PickedMedia): Promise<PickedMedia> {
  const uri = await compressVideo(video.uri, () => {}).catch(() => video.uri); // the server may still take it
  if (uri === video.uri) return video;
  return { ...video, uri, mimeType: 'video/mp4', fileName: 'film.mp4', bytes: undefined };
}
