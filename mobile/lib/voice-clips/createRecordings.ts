import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { DeviceFolder } from '#/platform/files/folder';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface Recording {
  /** Below the media folder of the content host. */
  path: string;
  /** Its name on the device. */
  name: string;
  bytes?: number;
}

/**
 * Spoken words that are fetched once and then play without a network. What can't be fetched is tried again the next
 * time.
 */
export function createRecordings<Key>(folderName: string, toRecording: (key: Key) => Recording | null) {
  let folder: DeviceFolder | null = null;
  return {
    /** The address of the recording on the device. */
    find(key: Key): string | null {
      const recording = toRecording(key);
      return (recording && folder?.find(recording.name)) ?? null;
    },
    /** Fetches the missing ones, one after another. Never rejects. */
    async prefetch(keys: readonly Key[]): Promise<void> {
      const opened = await openDeviceFolder(folderName).catch(() => null);
      if (!opened) return;
      folder = opened;
      for (const key of keys) {
        const recording = toRecording(key);
        if (!recording || opened.find(recording.name)) continue;
        const { path, name, bytes } = recording;
        const wanted = { url: `${MEDIA_BASE_URL}/${path}`, name, ...(bytes !== undefined && { bytes }) };
        await opened.download(wanted).catch(reportUnexpected);
      }
    },
  };
}
