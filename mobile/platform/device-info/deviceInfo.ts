import { modelName, osVersion as systemVersion } from 'expo-device';

/** Undefined where the device doesn't tell. */
export const deviceModel = modelName ?? undefined;
export const osVersion = systemVersion ?? undefined;
