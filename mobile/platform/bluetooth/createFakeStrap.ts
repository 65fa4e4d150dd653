import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import type { BluetoothDevice, BluetoothRadio } from './bluetoothRadio';

const HEART_RATE = '180d';
const STRAP: BluetoothDevice = { id: 'fake-strap', name: 'Fake strap', localName: 'Fake strap', rssi: -58 };

/** A radio with one heart-rate strap in its reach, for tests and for looking at screens. */
export function createFakeStrap() {
  const power = createListeners<[isOn: boolean]>();
  const losses = createListeners();
  const values = createListeners<[bytes: number[]]>();
  const strap = {
    isAllowed: true,
    isOn: true,
    isConnected: false,
    batteryPercent: 80,
    setPower: (isOn: boolean) => {
      strap.isOn = isOn;
      power.tell(isOn);
      if (!isOn) strap.loseContact();
    },
    /** Sends a measurement as straps do. */
    send: (bytes: number[]) => {
      if (strap.isConnected) values.tell(bytes);
    },
    loseContact: () => {
      if (!strap.isConnected) return;
      strap.isConnected = false;
      losses.tell();
    },
  };
  const radio: BluetoothRadio = {
    requestPermissions: async () => strap.isAllowed,
    onPower: (listener) => {
      listener(strap.isOn);
      return power.add(listener);
    },
    startScan: async (service, onDevice) => {
      if (service === HEART_RATE) onDevice(STRAP);
    },
    stopScan: async () => {},
    connect: async (deviceId) => {
      if (!strap.isOn || deviceId !== STRAP.id) throw new Error('The device did not answer in time.');
      strap.isConnected = true;
      return STRAP;
    },
    disconnect: async () => strap.loseContact(),
    onDisconnected: (_, listener) => losses.add(listener),
    read: async () => [strap.batteryPercent],
    follow: async (_, listener) => values.add(listener),
  };
  return { radio, strap };
}
