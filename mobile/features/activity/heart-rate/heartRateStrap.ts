import { parseHeartRateMeasurement } from '@corvanta/shared/src/health/parseHeartRateMeasurement';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { bluetoothRadio } from '#/platform/bluetooth/bluetooth';
import type { BluetoothDevice, BluetoothRadio } from '#/platform/bluetooth/bluetoothRadio';
import { heartRateSettings, updateHeartRateSettings } from './heartRateSettings';
import { clearHeartRateReading, pushHeartRateReading, setStrapState } from './heartRateState';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Numbers of the Bluetooth standard. */
const HEART_RATE = { service: '180d', characteristic: '2a37' };
const BATTERY = { service: '180f', characteristic: '2a19' };

const POWER_TIMEOUT_MS = 4000;
const CONNECT_TIMEOUT_MS = 12_000;

export interface FoundMonitor {
  id: string;
  name: string | null;
  rssi: number | null;
}

interface Connection {
  deviceId: string;
  /** Ends what listens to it. */
  stops: (() => void)[];
}

/** One at most, whoever asked for it. */
let connection: Connection | null = null;
let connecting: { deviceId: string; done: Promise<boolean> } | null = null;
/** Only the last one counts: people may choose another monitor while the first hasn't answered. */
let attempts = 0;

/** Told when a monitor went by itself: it slipped, or was out of reach for a moment. */
export const strapLosses = createListeners();

let isScanning = false;

export const isBleHeartRateAvailable = () => bluetoothRadio !== null;

/** Looks for monitors nearby until it is stopped. Null when it can't: the strap's state tells what is missing. */
export async function startHeartRateScan(
  onFound: (monitor: FoundMonitor) => void,
): Promise<(() => void) | null> {
  const radio = await prepare();
  if (!radio) return null;
  await radio.startScan(HEART_RATE.service, (device) =>
    onFound({ id: device.id, name: nameOf(device), rssi: device.rssi }),
  );
  isScanning = true;
  return () => {
    isScanning = false;
    void radio.stopScan().catch(reportUnexpected);
  };
}

/** Resolves to whether the monitor is connected. It becomes the one to come back to. */
export function connectHeartRateDevice(deviceId: string, deviceName: string | null): Promise<boolean> {
  if (connecting?.deviceId === deviceId) return connecting.done;
  const done = connect(deviceId, deviceName).finally(() => {
    if (connecting?.done === done) connecting = null;
  });
  connecting = { deviceId, done };
  return done;
}

/** Without a known monitor it asks for nothing, and it leaves those in peace who look for another one. */
export async function reconnectPreferredHeartRateDevice(): Promise<boolean> {
  const { preferredDeviceId, preferredDeviceName } = heartRateSettings.getSnapshot();
  if (!preferredDeviceId) return false;
  if (connection) return true;
  if (isScanning) return false;
  return connecting?.done ?? connectHeartRateDevice(preferredDeviceId, preferredDeviceName);
}

/** Lets the monitor go, so that it can sleep. It stays the one to come back to. */
export async function releaseHeartRateStrap(): Promise<void> {
  const released = connection;
  if (!released) return;
  loseConnection(released);
  await bluetoothRadio?.disconnect(released.deviceId).catch(reportUnexpected); // it may have gone by itself
}

export async function forgetHeartRateStrap(): Promise<void> {
  updateHeartRateSettings({ preferredDeviceId: null, preferredDeviceName: null });
  await releaseHeartRateStrap();
  setStrapState({ status: 'idle', deviceName: null, message: null });
}

async function connect(deviceId: string, deviceName: string | null): Promise<boolean> {
  attempts += 1;
  const own = attempts;
  const radio = await prepare();
  if (!radio) return false;
  setStrapState({ status: 'searching', deviceName, message: null });
  await radio.stopScan().catch(reportUnexpected);
  await releaseHeartRateStrap();
  const next: Connection = { deviceId, stops: [] };
  try {
    const device = await radio.connect(deviceId, CONNECT_TIMEOUT_MS);
    if (own !== attempts) {
      await radio.disconnect(deviceId);
      return false;
    }
    connection = next;
    next.stops.push(
      radio.onDisconnected(deviceId, () => {
        loseConnection(next);
        strapLosses.tell();
      }),
    );
    next.stops.push(await radio.follow({ deviceId, ...HEART_RATE }, takeMeasurement));
    const batteryPercent = await radio.read({ deviceId, ...BATTERY }).then(
      ([percent]) => percent ?? null,
      () => null, // not all have one
    );
    // It may have gone meanwhile, or another one was chosen.
    if (connection !== next) {
      next.stops.forEach((stop) => stop());
      return false;
    }
    const name = nameOf(device) ?? deviceName;
    setStrapState({ status: 'connected', deviceName: name, batteryPercent, message: null });
    updateHeartRateSettings({ preferredDeviceId: deviceId, preferredDeviceName: name });
    return true;
  } catch {
    if (connection === next) loseConnection(next);
    if (own !== attempts) return false;
    setStrapState({ status: 'error', deviceName, batteryPercent: null, message: NOT_REACHED });
    return false;
  }
}

const NOT_REACHED = phrase('Could not connect. Make sure the strap is on and not connected to another app.');

function loseConnection(lost: Connection) {
  lost.stops.forEach((stop) => stop());
  if (connection !== lost) return;
  connection = null;
  // The last beat would otherwise stand there, and go into every set.
  clearHeartRateReading('ble');
  setStrapState({ status: 'idle', batteryPercent: null, message: null });
}

function takeMeasurement(bytes: readonly number[]) {
  const measured = parseHeartRateMeasurement(bytes);
  if (measured?.contact === 'not-detected') clearHeartRateReading('ble');
  else if (measured) pushHeartRateReading({ ...measured, source: 'ble', measuredAt: Date.now() });
}

/** Whatever is missing is told by the strap's state. */
async function prepare(): Promise<BluetoothRadio | null> {
  const radio = bluetoothRadio;
  if (!radio) return refuse('unavailable', phrase('Bluetooth is not available in this build.'));
  if (!(await radio.requestPermissions().catch(() => false))) {
    return refuse(
      'unauthorized',
      phrase('Corvanta needs Bluetooth permission to find your heart rate monitor.'),
    );
  }
  if (await isPoweredOn(radio)) return radio;
  return refuse('error', phrase('Turn Bluetooth on to connect a heart rate monitor.'));
}

function refuse(status: 'unavailable' | 'unauthorized' | 'error', message: Phrase) {
  setStrapState({ status, message });
  return null;
}

/** Waits a moment, since people switch it on when they are asked to. */
function isPoweredOn(radio: BluetoothRadio): Promise<boolean> {
  return new Promise((resolve) => {
    let stop: (() => void) | undefined;
    const settle = (isOn: boolean) => {
      clearTimeout(timer);
      resolve(isOn);
      // The first answer may come before there is anything to stop.
      queueMicrotask(() => stop?.());
    };
    const timer = setTimeout(() => settle(false), POWER_TIMEOUT_MS);
    stop = radio.onPower((isOn) => isOn && settle(true));
  });
}

const nameOf = ({ name, localName }: BluetoothDevice) => name ?? localName;
