import type { MediaAsset } from './MediaAsset.ts';

const IMAGE_ENDING = /\.(avif|gif|jpe?g|png|webp|svg)$/i;

export function isImageMediaAsset(asset: MediaAsset | null | undefined): boolean {
  if (!asset) return false;
  const type = asset.mediaType?.toUpperCase();
  const format = asset.fileFormat?.toLowerCase() ?? '';
  if (type === 'VIDEO' || format.startsWith('video/')) return false;
  if (type === 'IMAGE' || format.startsWith('image/')) return true;
  const [address = ''] = (asset.fileUrl ?? '').split(/[?#]/);
  return IMAGE_ENDING.test(address);
}

/** The smallest picture that fills the wanted width, else the largest there is. */
export function getMediaAssetImageUrl(
  asset: MediaAsset | null | undefined,
  wantedWidth = Infinity,
): string | null {
  if (!asset) return null;
  const candidates = [...(asset.imageVariants ?? []), asset]
    .flatMap(({ fileUrl, width }) => (fileUrl && width && width > 0 ? [{ fileUrl, width }] : []))
    .sort((a, b) => a.width - b.width);
  const best = candidates.find(({ width }) => width >= wantedWidth) ?? candidates.at(-1);
  return best?.fileUrl || asset.fileUrl || null;
}
