import { Camera } from 'expo-camera';
import { type PermissionAnswer, toPermissionAnswer } from '../permission/permission';

export const readCameraPermission = async (): Promise<PermissionAnswer> =>
  toPermissionAnswer(await Camera.getCameraPermissionsAsync());

/** Shows the browser's question, unless it already has a final answer. */
export const askForCameraPermission = async (): Promise<PermissionAnswer> =>
  toPermissionAnswer(await Camera.requestCameraPermissionsAsync());
