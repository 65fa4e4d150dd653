import { Image, type ImageSource } from 'expo-image';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { fileQueue } from '#/platform/code/fileQueue';
import chef from './poses/chef.webp';
import laptop from './poses/laptop.webp';
import paint from './poses/paint.webp';
import run from './poses/run.webp';
import {
  ZIV_BUNDLED_POSE,
  ZIV_POSES,
  ZIV_WORK_POSES,
  type ZivPose,
  type ZivWorkKind,
} from '@corvanta/shared/src/voice/ziv/zivPoses.table';

const ZIV_POSE_BASE_URL = `${MEDIA_BASE_URL}/ziv/poses/v1/`;
const shipped: Readonly<Partial<Record<ZivPose, ImageSource | number>>> = { chef, laptop, paint, run };

export const zivPoseUrl = (pose: ZivPose) => `${ZIV_POSE_BASE_URL}${pose}.webp`;

const cached = new Set<ZivPose>();
let warming: Promise<void> | null = null;
let last: ZivPose | null = null;

/** One of the kind's poses that can be shown at once, and not the previous one again. */
export function pickZivPose(
  kind: ZivWorkKind,
  isReady: (pose: ZivPose) => boolean,
  previous: ZivPose | null,
  random = Math.random,
): ZivPose {
  const bundled = ZIV_BUNDLED_POSE[kind];
  const ready = ZIV_WORK_POSES[kind].filter((pose) => pose === bundled || isReady(pose));
  const others = ready.length > 1 ? ready.filter((pose) => pose !== previous) : ready;
  return others[Math.min(others.length - 1, Math.floor(random() * others.length))] ?? bundled;
}

export function nextZivPose(kind: ZivWorkKind): ZivPose {
  last = pickZivPose(kind, (pose) => pose in shipped || cached.has(pose), last);
  return last;
}

/** Fetches the poses that the app doesn't ship, for the next time. Never rejects. */
export function warmZivPoses(): Promise<void> {
  const missing = ZIV_POSES.filter((pose) => !(pose in shipped) && !cached.has(pose));
  if (missing.length === 0) return Promise.resolve();
  warming ??= Promise.all(missing.map(fetchPose))
    .then(() => {})
    .finally(() => (warming = null));
  return warming;
}

async function fetchPose(pose: ZivPose) {
  const fetchPicture = () => Image.prefetch(zivPoseUrl(pose), { cachePolicy: 'disk' });
  const isFetched = await fileQueue.inTurn('media', fetchPicture).catch(() => false);
  if (isFetched) cached.add(pose);
}

export const zivPoseSource = (pose: ZivPose): ImageSource | number =>
  shipped[pose] ?? { uri: zivPoseUrl(pose), cacheKey: zivPoseUrl(pose) };
