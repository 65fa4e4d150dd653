import { toFilmPage } from '#/components/film/filmPage';
import type { VaviVideoRequest } from './videoExport';

/** Stories play so long, and no film is longer. */
export const LONGEST_FILM_SECONDS = 8;
const FRAMES_PER_SECOND = 30;

export type CardFilmPlan = ReturnType<typeof planCardFilm>;

/** All that the page needs. The files are in base64. */
export const planCardFilm = (
  { canvas, slot, transform, muted }: VaviVideoRequest,
  [clip, below, above]: [clip: string, below: string, above: string],
) => ({
  ...canvas,
  framesPerSecond: FRAMES_PER_SECOND,
  mostSeconds: LONGEST_FILM_SECONDS,
  clip,
  below,
  above,
  slot,
  transform,
  muted,
});

/** Plays a clip between two pictures of its card. */
export const CARD_FILM_PAGE = toFilmPage(`
const toAddress = (base64, type) => URL.createObjectURL(new Blob([toBytes(base64)], { type }));

/** Resolves once the event has come, and rejects when the clip can't be played. */
const when = (video, event) => new Promise((done, fail) => {
  video.addEventListener(event, done, { once: true });
  video.addEventListener('error', () => fail(new Error('The clip can\\'t be read.')), { once: true });
});

async function openClip(data) {
  const video = Object.assign(document.createElement('video'), { muted: true, playsInline: true, preload: 'auto' });
  video.src = toAddress(data, 'video/mp4');
  await when(video, 'loadeddata');
  if (!Number.isFinite(video.duration)) {
    // Some recorders don't write down how long a clip is. Whoever looks for its end finds out.
    video.currentTime = 1e7;
    await when(video, 'seeked');
  }
  return video;
}

async function showAt(video, seconds) {
  if (Math.abs(video.currentTime - seconds) < 0.001) return;
  const shown = when(video, 'seeked');
  video.currentTime = seconds;
  await shown;
}

/** As the slot shows it: it covers the slot, enlarged about the slot's middle and then moved. */
function drawClip(context, video, { slot, transform }) {
  const { x, y, width, height, cornerRadius, rotation, filter } = slot;
  context.save();
  context.translate(x + width / 2, y + height / 2);
  context.rotate((rotation * Math.PI) / 180);
  context.beginPath();
  context.roundRect(-width / 2, -height / 2, width, height, cornerRadius);
  context.clip();
  if (filter) context.filter = filter;
  const cover = Math.max(width / video.videoWidth, height / video.videoHeight) * transform.scale;
  const [wide, high] = [video.videoWidth * cover, video.videoHeight * cover];
  // No strip of the slot stays free.
  const within = (moved, most) => Math.min(most, Math.max(-most, moved));
  const left = within(transform.x, (wide - width) / 2) - wide / 2;
  const top = within(transform.y, (high - height) / 2) - high / 2;
  context.drawImage(video, left, top, wide, high);
  context.restore();
}

async function writeFilm(plan) {
  const { width, height, framesPerSecond } = plan;
  const video = await openClip(plan.clip);
  const seconds = Math.min(plan.mostSeconds, video.duration);
  const sound = { data: plan.clip, seconds, fadeSeconds: Math.min(0.2, seconds / 4) };
  const audioCodec = plan.muted ? null : await encodeSound(sound).catch(() => null);
  const below = await loadPicture('data:image/png;base64,' + plan.below);
  const above = await loadPicture('data:image/png;base64,' + plan.above);
  const isEncoded = await encodePictures({
    width, height, framesPerSecond,
    count: Math.max(1, Math.floor(seconds * framesPerSecond)),
    codecs: ['avc1.640028', 'avc1.640032', 'avc1.4d0028', 'avc1.42e028'],
    bitrate: 9000 * KBIT,
    paint: async (context, place) => {
      // The middle of a frame's time, since its edges may show the one before.
      await showAt(video, Math.min((place + 0.5) / framesPerSecond, seconds - 0.001));
      context.drawImage(below, 0, 0, width, height);
      drawClip(context, video, plan);
      context.drawImage(above, 0, 0, width, height);
    },
  });
  return isEncoded ? audioCodec : undefined;
}
`);
