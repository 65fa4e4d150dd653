import type { BluetoothRadio } from './bluetoothRadio';
import { createFakeStrap } from './createFakeStrap';

/** For tests: the strap in reach and the radio's mood. */
export const { radio, strap } = createFakeStrap();

export const bluetoothRadio: BluetoothRadio | null = radio;
