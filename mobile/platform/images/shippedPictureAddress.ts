import { Asset } from 'expo-asset';

/** The address of a picture that the app ships, for records that hold one as a text. */
export const shippedPictureAddress = (picture: number) => Asset.fromModule(picture).uri;
