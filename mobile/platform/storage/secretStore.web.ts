import { deviceStore } from './deviceStore';
import type { SecretStore } from './storage';

/** The browser encrypts whatever it keeps in the device store. */
export const secretStore: SecretStore = deviceStore;
