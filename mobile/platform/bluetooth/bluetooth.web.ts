import type { BluetoothRadio } from './bluetoothRadio';
import { findSimulatedStrap } from './simulatedStrap';

/** Few browsers reach Bluetooth, and those ask anew for each device. */
export const bluetoothRadio: BluetoothRadio | null = findSimulatedStrap();
