import { inTime } from '@corvanta/shared/src/utils/inTime';
import { PermissionsAndroid, Platform } from 'react-native';
import BleManager, { BleState, type Peripheral } from 'react-native-ble-manager';
import { bluetoothPermissionsOf } from './bluetoothPermissions';
import type { BluetoothDevice, BluetoothRadio, BluetoothValue } from './bluetoothRadio';

let started: Promise<void> | null = null;

/** The library answers nothing before this. */
function start(): Promise<void> {
  started ??= BleManager.start({ showAlert: false }).catch((failure: unknown) => {
    started = null;
    throw failure;
  });
  return started;
}

const radio: BluetoothRadio = {
  requestPermissions: async () => {
    const wanted = bluetoothPermissionsOf(Number.parseInt(String(Platform.Version), 10));
    const answers = await PermissionsAndroid.requestMultiple([...wanted]);
    return wanted.every((permission) => answers[permission] === 'granted');
  },
  onPower: (listener) => {
    const changes = BleManager.onDidUpdateState(({ state }) => listener(state === BleState.On));
    start()
      .then(() => BleManager.checkState())
      .then(
        (state) => listener(state === BleState.On),
        () => listener(false),
      );
    return () => changes.remove();
  },
  startScan: async (service, onDevice) => {
    await start();
    await radio.stopScan();
    const seen = new Set<string>();
    discoveries = BleManager.onDiscoverPeripheral((device) => {
      if (seen.has(device.id)) return;
      seen.add(device.id);
      onDevice(toDevice(device));
    });
    await BleManager.scan({ serviceUUIDs: [service], seconds: 0, allowDuplicates: false });
  },
  stopScan: async () => {
    discoveries?.remove();
    discoveries = null;
    await BleManager.stopScan();
  },
  connect: async (deviceId, timeoutMs) => {
    await start();
    const answer = BleManager.connect(deviceId).then(() => BleManager.retrieveServices(deviceId));
    try {
      return toDevice(
        await inTime(answer, timeoutMs, () => {
          throw new Error('The device did not answer in time.');
        }),
      );
    } catch (failure) {
      // Else it would connect later, when nobody waits for it.
      await BleManager.disconnect(deviceId).catch(() => {});
      throw failure;
    }
  },
  disconnect: (deviceId) => BleManager.disconnect(deviceId),
  onDisconnected: (deviceId, listener) => {
    const subscription = BleManager.onDisconnectPeripheral(({ peripheral }) => {
      if (peripheral === deviceId) listener();
    });
    return () => subscription.remove();
  },
  read: ({ deviceId, service, characteristic }) => BleManager.read(deviceId, service, characteristic),
  follow: async (value, listener) => {
    const subscription = BleManager.onDidUpdateValueForCharacteristic(
      ({ peripheral, service, characteristic, value: bytes }) => {
        if (isSame(value, { deviceId: peripheral, service, characteristic })) listener(bytes);
      },
    );
    const { deviceId, service, characteristic } = value;
    try {
      await BleManager.startNotification(deviceId, service, characteristic);
    } catch (failure) {
      subscription.remove();
      throw failure;
    }
    return () => {
      subscription.remove();
      BleManager.stopNotification(deviceId, service, characteristic).catch(() => {}); // it may be gone
    };
  },
};

let discoveries: { remove: () => void } | null = null;

/** Null in a build without Bluetooth. */
export const bluetoothRadio: BluetoothRadio | null = radio;

const toDevice = ({ id, name, rssi, advertising }: Peripheral): BluetoothDevice => ({
  id,
  name: name ?? null,
  localName: advertising.localName ?? null,
  rssi,
});

/** The phone may give a number in its long form. */
const toNumber = (uuid: string) =>
  uuid.toLowerCase().replace(/^0000(.{4})-0000-1000-8000-00805f9b34fb$/, '$1');

const isSame = (one: BluetoothValue, other: BluetoothValue) =>
  one.deviceId === other.deviceId &&
  toNumber(one.service) === toNumber(other.service) &&
  toNumber(one.characteristic) === toNumber(other.characteristic);
