import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import type { PickedImage } from '#/platform/images/pickedImage';
import { createMediaAssetFixedMobile } from './createMediaAssetFixedMobile';
import { downscaleImageForUpload } from './downscaleImageForUpload';

/** Sends a picture that somebody has chosen, in a size that screens can use. */
export async function uploadPicture(picked: PickedImage, uploadDirectory: string): Promise<MediaAsset> {
  const { uri, mimeType, fileName } = await downscaleImageForUpload(picked);
  const file = { uri, name: fileName || 'picture.jpg', type: mimeType || 'image/jpeg' };
  const { data } = await createMediaAssetFixedMobile({ file, mediaType: 'IMAGE', uploadDirectory });
  return data.data;
}
