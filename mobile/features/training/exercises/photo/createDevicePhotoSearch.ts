import type { PhotoFinding } from './photoFinding';

type PhotoRecognizer = (photoUri: string) => Promise<PhotoFinding | null>;

export interface DevicePhotoSearch {
  prepare: () => Promise<PhotoRecognizer | null>;
  /** Null when the device can't tell, and for a search that another one has overtaken. */
  search: (photoUri: string) => Promise<PhotoFinding | null>;
  cancel: () => void;
  dispose: () => Promise<void>;
}

let lastGeneration = 0;

/** Recognises exercises without the network, once a device has something to recognise them with. */
export function createDevicePhotoSearch(): DevicePhotoSearch {
  let inFlight: string | null = null;
  let isDisposed = false;

  const device: DevicePhotoSearch = {
    /** Loads what the recognition needs. No device has one yet. */
    prepare: () => Promise.resolve(null),

    async search(photoUri) {
      device.cancel();
      const generation = String(++lastGeneration);
      inFlight = generation;
      const isCurrent = () => !isDisposed && inFlight === generation;
      try {
        const recognize = await device.prepare();
        const finding = recognize && isCurrent() ? await recognize(photoUri) : null;
        return isCurrent() ? finding : null;
      } catch (failure) {
        if (isCurrent()) throw failure;
        return null;
      } finally {
        if (inFlight === generation) inFlight = null;
      }
    },

    cancel() {
      inFlight = null;
    },

    dispose() {
      isDisposed = true;
      device.cancel();
      return Promise.resolve();
    },
  };
  return device;
}
