import { useUploadMedia } from '#/hooks/useUploadMedia';
import { downscaleImageForUpload } from '#/lib/media/downscaleImageForUpload';
import type { PickedImage } from '#/platform/images/pickedImage';

/** Sends a photo of a dish. Resolves to it as the server has it, or to null. */
export function useRecipePhotoUpload() {
  const { uploadMedia } = useUploadMedia();
  return async (photo: PickedImage): Promise<{ mediaAssetId: string; uri: string } | null> => {
    const { uri, mimeType, fileName } = await downscaleImageForUpload(photo);
    const file = { uri, name: fileName || 'recipe.jpg', type: mimeType || 'image/jpeg' };
    const asset = await uploadMedia(file, { mediaType: 'IMAGE', directory: 'recipes' });
    return asset?.mediaAssetId ? { mediaAssetId: asset.mediaAssetId, uri: asset.fileUrl ?? photo.uri } : null;
  };
}
