import { device, storeIn } from './device.node';
import type { DeviceStore } from './storage';

export const deviceStore: DeviceStore = storeIn(device.items);

export const openDeviceStore = () => Promise.resolve();
