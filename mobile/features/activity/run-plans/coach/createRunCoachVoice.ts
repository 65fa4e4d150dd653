import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { fileQueue } from '#/platform/code/fileQueue';
import { openDeviceFolder } from '#/platform/files/deviceFolder';
import type { DeviceFolder } from '#/platform/files/folder';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { bundledRunCoachPack, readServerPack, type RunCoachPack } from './RunCoachPack';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const NEWEST_PACK = 'cv-run-coach-pack';

/**
 * The coach's voice on this device. `fetchAnswer` asks the server for its newest pack, which replaces the present one
 * once all of its clips are here.
 */
export function createRunCoachVoice(fetchAnswer: () => Promise<unknown>) {
  let pack = bundledRunCoachPack;
  let folder: DeviceFolder | null = null;
  let preparing: Promise<void> | undefined;

  async function adopt(next: RunCoachPack) {
    const opened = await openPackFolder(next);
    [pack, folder] = [next, opened];
  }

  async function refresh() {
    const answer = await fetchAnswer();
    const newest = readServerPack(answer);
    if (!newest || JSON.stringify(newest) === JSON.stringify(pack)) return;
    await downloadMissing(newest);
    await keyValueStore.set(NEWEST_PACK, JSON.stringify(answer)).catch(reportUnexpected);
    await adopt(newest);
  }

  async function run() {
    if (!folder) {
      const stored = await keyValueStore.get(NEWEST_PACK).catch(() => null);
      await adopt(readServerPack(parseRecord(stored)) ?? bundledRunCoachPack);
    }
    const before = pack;
    // A newer voice has most clips of this one, and both at once would fetch them twice.
    await refresh().catch(reportUnexpected);
    await downloadMissing(pack).catch(reportUnexpected);
    if (pack.version !== before.version) await (await openPackFolder(before)).clear();
  }

  return {
    /** The clip's address, or null while it isn't on the device. */
    find(key: string): string | null {
      const clip = pack.clips[key];
      return (clip && folder?.find(nameOf(clip))) ?? null;
    },
    /** Fetches missing clips and a newer voice. Callers share one run, since every cue without its clip asks for it. */
    prepare: (): Promise<void> =>
      (preparing ??= run()
        .catch(reportUnexpected)
        .finally(() => {
          preparing = undefined;
        })),
  };
}

const openPackFolder = ({ version }: RunCoachPack) => openDeviceFolder(`run-coach-${version}`);

/** A clip may be spoken anew under its old name. Then it has another size. */
const nameOf = ({ file, bytes }: RunCoachPack['clips'][string]) => `${bytes}-${file}`;

/** Rejects when a clip could not be had. The others are still fetched. */
async function downloadMissing(pack: RunCoachPack) {
  const folder = await openPackFolder(pack);
  const missing = Object.values(pack.clips).filter((clip) => !folder.find(nameOf(clip)));
  const ends = await Promise.allSettled(
    missing.map((clip) =>
      fileQueue.inTurn('media', () =>
        folder.download({ url: clip.url, name: nameOf(clip), bytes: clip.bytes }),
      ),
    ),
  );
  const failed = ends.find((end) => end.status === 'rejected');
  if (failed) throw failed.reason;
}
