import { generateMuscleDiagramBodyImages } from '@corvanta/shared/src/api/client/generateMuscleDiagramBodyImages.generated';
import { removeMuscleDiagramBodyImageBackground } from '@corvanta/shared/src/api/client/removeMuscleDiagramBodyImageBackground.generated';
import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import type { GeneratedBodyImage } from '@corvanta/shared/src/body/muscles/BodyPicture';
import { readBase64 } from '#/platform/files/readFile';
import { saveAsJpeg } from '#/platform/images/saveAsJpeg';
import { readBodyBase64, writeCutout } from './bodyFiles';
import type { MuscleDiagramBodyChoice } from './personalization';
import { markVisit } from './personalizationStore';

const GENERATION_TIMEOUT_MS = 900_000;
const REMOVAL_TIMEOUT_MS = 180_000;
/** Pictures travel as text, so the person's photo is made no larger than it helps. */
const PHOTO = { longestEdge: 1280, quality: 0.85 };

export async function toPhotoDataUri(uri: string): Promise<string> {
  const photo = await saveAsJpeg(uri, PHOTO);
  return `data:image/jpeg;base64,${await readBase64(photo.uri)}`;
}

const toChoices = (items: readonly GeneratedBodyImage[]): MuscleDiagramBodyChoice[] =>
  items.flatMap(({ image, cutout }) =>
    image?.fileUrl && image.mediaAssetId
      ? [{ id: image.mediaAssetId, uri: image.fileUrl, cutoutUri: cutout?.fileUrl ?? null }]
      : [],
  );

interface Wish {
  diagrams: Readonly<Record<BodySide, string>>;
  personPhotoBase64: string;
  count: number;
}

/** Has the server make pictures of both sides. They are only of use together. */
export async function requestBodies({ diagrams, personPhotoBase64, count }: Wish) {
  const ask = async (view: BodySide) => {
    const { data } = await generateMuscleDiagramBodyImages(
      { view, diagramImageBase64: diagrams[view], personPhotoBase64, count, deviceRemovesBackground: true },
      { timeoutMs: GENERATION_TIMEOUT_MS },
    );
    return toChoices(data);
  };
  const [generatedFront, generatedBack] = await Promise.all([ask('front'), ask('back')]);
  if (generatedFront.length === 0 || generatedBack.length === 0) {
    throw new Error('One or both body views returned no choices');
  }
  return { generatedFront, generatedBack };
}

/** The picture without its ground, as a file that the phone may throw away, or null. */
export async function removeBackgroundViaApi(imageUri: string): Promise<string | null> {
  const isSameVisit = markVisit();
  try {
    const { data } = await removeMuscleDiagramBodyImageBackground(
      { imageBase64: await readBodyBase64(imageUri) },
      { timeoutMs: REMOVAL_TIMEOUT_MS },
    );
    if (!data.imagePngBase64 || !isSameVisit()) return null;
    const bytes = Uint8Array.from(atob(data.imagePngBase64), (letter) => letter.charCodeAt(0));
    return await writeCutout(bytes);
  } catch (error) {
    console.warn('[muscle-diagram] server cutout failed:', error);
    return null;
  }
}
