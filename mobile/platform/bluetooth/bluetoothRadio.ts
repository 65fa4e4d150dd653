export interface BluetoothDevice {
  id: string;
  /** What the device calls itself, and what it sends out for others to see. */
  name: string | null;
  localName: string | null;
  /** How strong its signal is, up to 0. */
  rssi: number | null;
}

/** One value of a device: its service and characteristic by their numbers, such as "180d". */
export interface BluetoothValue {
  deviceId: string;
  service: string;
  characteristic: string;
}

/** Devices nearby that save energy, such as straps that count heartbeats. */
export interface BluetoothRadio {
  /** Asks the person for what the phone's system wants. */
  requestPermissions: () => Promise<boolean>;
  /** Told at once how it is now, and of every change. Returns how to stop. */
  onPower: (listener: (isOn: boolean) => void) => () => void;
  /** Looks for devices with a service, and tells of each once. It goes on until it is stopped. */
  startScan: (service: string, onDevice: (device: BluetoothDevice) => void) => Promise<void>;
  stopScan: () => Promise<void>;
  /** Rejects when the device doesn't answer in time. */
  connect: (deviceId: string, timeoutMs: number) => Promise<BluetoothDevice>;
  disconnect: (deviceId: string) => Promise<void>;
  onDisconnected: (deviceId: string, listener: () => void) => () => void;
  read: (value: BluetoothValue) => Promise<number[]>;
  /** Told of every new value, in bytes. */
  follow: (value: BluetoothValue, listener: (bytes: number[]) => void) => Promise<() => void>;
}
