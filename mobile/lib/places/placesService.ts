import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { API_BASE_URL } from '#/lib/client/apiAddress';
import { createMediaAssetFixedMobile } from '#/lib/media/createMediaAssetFixedMobile';
import { openDeviceFolder } from '#/platform/files/deviceFolder';

/** The service that knows places: from the build's settings, or the server itself. */
const SERVICE = process.env.EXPO_PUBLIC_PLACES_URL || API_BASE_URL.replace(/\/api$/, '');
/** Empty unless the build's settings name one. The server doesn't ask for a certain one. */
export const MAPS_KEY = process.env.EXPO_PUBLIC_MAPS_KEY ?? '';

interface PlacesRequest {
  /** Which fields the answer should have. */
  fields: readonly string[];
  body?: unknown;
  signal?: AbortSignal;
}

/** Rejects when the service doesn't answer or doesn't know the place. */
export async function askPlaces(path: string, { fields, body, signal }: PlacesRequest): Promise<unknown> {
  const answer = await fetch(`${SERVICE}/v1/${path}`, {
    headers: {
      'Content-Type': 'application/json',
      'X-Goog-Api-Key': MAPS_KEY || 'none',
      'X-Goog-FieldMask': fields.join(','),
    },
    ...(body !== undefined && { method: 'POST', body: JSON.stringify(body) }),
    ...(signal && { signal }),
  });
  if (!answer.ok) throw new Error('The places service gave no answer.');
  return answer.json();
}

/** The name by which the service has a place's first photo. */
export async function findPlacePhoto(placeId: string): Promise<string | null> {
  const { photos } = toRecord(
    await askPlaces(`places/${encodeURIComponent(placeId)}`, { fields: ['photos'] }),
  );
  const { name } = toRecord(Array.isArray(photos) ? photos[0] : null);
  return typeof name === 'string' ? name : null;
}

/** The photo's own address holds the key, which is nobody else's business. So the picture is uploaded. */
export async function uploadPlacePhoto(photo: string): Promise<string> {
  const folder = await openDeviceFolder('gym-photos');
  const url = `${SERVICE}/v1/${photo}/media?maxHeightPx=1200&key=${encodeURIComponent(MAPS_KEY || 'none')}`;
  const fileName = 'gym.jpg';
  try {
    const uri = await folder.download({ url, name: fileName });
    const file = { uri, name: fileName, type: 'image/jpeg' };
    const { data } = await createMediaAssetFixedMobile({
      file,
      mediaType: 'IMAGE',
      uploadDirectory: 'gym-banners',
    });
    if (!data.data.fileUrl) throw new Error('The photo was not kept.');
    return data.data.fileUrl;
  } finally {
    await folder.clear();
  }
}
