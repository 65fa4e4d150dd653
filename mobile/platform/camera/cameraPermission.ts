import { Camera } from 'expo-camera';
import { toFinalAnswer } from '../permission/permission';

export const readCameraPermission = async () => toFinalAnswer(await Camera.getCameraPermissionsAsync());

/** Shows the system's question, unless the phone already has a final answer. */
export const askForCameraPermission = async () => toFinalAnswer(await Camera.requestCameraPermissionsAsync());
