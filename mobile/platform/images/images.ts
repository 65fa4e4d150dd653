import {
  getPendingResultAsync,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { CameraRefused, type PickedImage, type PickedMedia } from './pickedImage';
import { UNITS_PER_SECOND } from './deviceVideos';

interface PickOptions {
  limit?: number;
  /** Has one picture cut to this shape, width by height, where the system can do so. */
  aspect?: [width: number, height: number];
  /** Videos beside pictures, or videos alone. */
  withVideos?: boolean | 'only';
}

/** Lets the person choose pictures. Returns none when they cancel. */
export const pickImages = async ({ limit = 1, aspect, withVideos }: PickOptions = {}): Promise<
  PickedMedia[]
> =>
  toImages(
    await launchImageLibraryAsync({
      mediaTypes: withVideos === 'only' ? ['videos'] : withVideos ? ['images', 'videos'] : ['images'],
      allowsMultipleSelection: limit > 1,
      orderedSelection: limit > 1,
      selectionLimit: limit,
      ...(aspect && { allowsEditing: true, aspect, quality: 0.8 }),
    }),
  ).slice(0, limit); // browsers know no limit

/** Rejects with `CameraRefused` when the app may not use the camera. */
export async function takePhoto(): Promise<PickedImage | null> {
  await requireCamera();
  const [photo = null] = toImages(await launchCameraAsync({ mediaTypes: ['images'] }));
  return photo;
}

/** The same for a video, which the system's camera ends after so many seconds. */
export async function takeVideo(longestSeconds: number): Promise<PickedMedia | null> {
  await requireCamera();
  const [video = null] = toImages(
    await launchCameraAsync({ mediaTypes: ['videos'], videoMaxDuration: longestSeconds }),
  );
  return video;
}

/** What was just taken when the phone ended the app behind the camera. It is given once. */
export async function findLeftPictures(): Promise<PickedMedia[]> {
  const left = await getPendingResultAsync();
  // What was chosen from the library is still there.
  return left && 'assets' in left
    ? toImages(left).filter(({ fileName }) => isFromCamera(fileName ?? ''))
    : [];
}

/** The camera's files are named by a UUID, those of the library by a number or as the person knows them. */
const isFromCamera = (fileName: string) => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}\./i.test(fileName);

async function requireCamera() {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) throw new CameraRefused('The camera may not be used.');
}

const toImages = ({ assets }: ImagePickerResult): PickedMedia[] =>
  (assets ?? []).map(({ type, uri, width, height, mimeType, fileName, fileSize, duration }) => ({
    isVideo: type === 'video',
    uri,
    width,
    height,
    mimeType,
    fileName,
    ...(fileSize && { bytes: fileSize }),
    // A recording that a browser has made may not say how long it is.
    ...(duration && Number.isFinite(duration) && { durationSeconds: duration / UNITS_PER_SECOND }),
  }));
