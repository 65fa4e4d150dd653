import { Camera, type PermissionResponse } from 'expo-camera';
import { type PermissionAnswer, toPermissionAnswer } from '../permission/permission';

/** The first refusal isn't final: the phone asks once more. */
const toAnswer = (response: PermissionResponse): PermissionAnswer =>
  !response.granted && response.canAskAgain ? 'undetermined' : toPermissionAnswer(response);

export const readCameraPermission = async () => toAnswer(await Camera.getCameraPermissionsAsync());

/** Shows the system's question, unless the phone already has a final answer. */
export const askForCameraPermission = async () => toAnswer(await Camera.requestCameraPermissionsAsync());
