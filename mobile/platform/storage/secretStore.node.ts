import { device, storeIn } from './device.node';
import type { SecretStore } from './storage';

export const secretStore: SecretStore = storeIn(device.secrets);
