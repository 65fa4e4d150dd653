import { RUN_COACH_PROFILE } from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { RUN_COACH_CLIPS } from './runCoachClips.table';

/** A voice, with a clip of each line. */
export interface RunCoachPack {
  version: string;
  clips: Readonly<Record<string, RunCoachClip>>;
}

interface RunCoachClip {
  url: string;
  file: string;
  bytes: number;
}

/** The voice that this version of the app knows. */
export const bundledRunCoachPack: RunCoachPack = {
  version: RUN_COACH_PROFILE.version,
  clips: Object.fromEntries(
    Object.entries(RUN_COACH_CLIPS).map(([key, bytes]) => {
      const file = `${key}.m4a`;
      return [key, { url: `${MEDIA_BASE_URL}/run-coach/${RUN_COACH_PROFILE.version}/${file}`, file, bytes }];
    }),
  ),
};

/**
 * The pack of the server's answer, or null when anything in it is wrong or a line is missing. Version and files name
 * places on the device, so none may lead elsewhere.
 */
export function readServerPack(answer: unknown): RunCoachPack | null {
  const { version, clips } = toRecord(answer);
  if (!isName(version) || version.length > 32 || !Array.isArray(clips)) return null;
  const read = clips.map(readClip);
  const whole = read.filter((clip) => clip !== null);
  const isRight = whole.length === read.length && new Set(whole.map(({ file }) => file)).size === read.length;
  return isRight ? complete(version, whole) : null;
}

function readClip(value: unknown) {
  const { cueKey: key, fileUrl: url, fileSize: bytes } = toRecord(value);
  if (typeof key !== 'string' || !key || typeof url !== 'string' || !SAFE_ADDRESS.test(url)) return null;
  const file = url.slice(url.lastIndexOf('/') + 1);
  return isName(file) && typeof bytes === 'number' && bytes > 0 ? { key, url, file, bytes } : null;
}

/** Without TLS only this machine can be trusted to be who it says. */
const SAFE_ADDRESS = /^(?:https:\/\/|http:\/\/(?:localhost|127\.0\.0\.1|\[::1\])(?::\d+)?\/)/;

const isName = (value: unknown): value is string =>
  typeof value === 'string' && /^[\w.-]+$/.test(value) && value !== '.' && value !== '..';

function complete(version: string, read: readonly (RunCoachClip & { key: string })[]): RunCoachPack | null {
  const clips = Object.fromEntries(read.map(({ key, ...clip }) => [key, clip]));
  return Object.keys(bundledRunCoachPack.clips).every((key) => Object.hasOwn(clips, key))
    ? { version, clips }
    : null;
}
