import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';
import { useExternalStore } from '#/lib/stores/useExternalStore';

export interface HeartRateSettings {
  /** Whether the heart rate is shown while people train. */
  enabled: boolean;
  /** Ticked sets that ask for a heart rate take the present one. */
  autoFillSets: boolean;
  useWatch: boolean;
  /** The monitor to connect to again, by itself. */
  preferredDeviceId: string | null;
  preferredDeviceName: string | null;
}

const readFlag = (value: unknown) => value !== false;
const readText = (value: unknown) => (typeof value === 'string' ? value : null);

/** On by default: without a monitor nothing happens, and who connects one wants to see it. */
export const heartRateSettings = createPersistedExternalStore<HeartRateSettings>({
  initialValue: {
    enabled: true,
    autoFillSets: true,
    useWatch: true,
    preferredDeviceId: null,
    preferredDeviceName: null,
  },
  sanitize: (stored) => {
    const settings = toRecord(stored);
    return {
      enabled: readFlag(settings.enabled),
      autoFillSets: readFlag(settings.autoFillSets),
      useWatch: readFlag(settings.useWatch),
      preferredDeviceId: readText(settings.preferredDeviceId),
      preferredDeviceName: readText(settings.preferredDeviceName),
    };
  },
  ...deviceJson('cv-heart-rate-settings'),
});

export const useHeartRateSettings = () => useExternalStore(heartRateSettings);
export const updateHeartRateSettings = (changes: Partial<HeartRateSettings>) =>
  void heartRateSettings.update((now) => ({ ...now, ...changes }));
