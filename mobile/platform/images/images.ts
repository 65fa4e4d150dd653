import {
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { CameraRefused, type PickedImage } from './pickedImage';

/** Lets the person choose pictures. Returns none when they cancel. */
export const pickImages = async ({ limit = 1 } = {}): Promise<PickedImage[]> =>
  toImages(
    await launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
    }),
  ).slice(0, limit); // browsers know no limit

/** Rejects with `CameraRefused` when the app may not use the camera. */
export async function takePhoto(): Promise<PickedImage | null> {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) throw new CameraRefused('The camera may not be used.');
  const [photo = null] = toImages(await launchCameraAsync({ mediaTypes: ['images'] }));
  return photo;
}

const toImages = ({ assets }: ImagePickerResult): PickedImage[] =>
  (assets ?? []).map(({ uri, width, height, mimeType, fileName }) => ({
    uri,
    width,
    height,
    mimeType,
    fileName,
  }));
