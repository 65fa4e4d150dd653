/** What the page tells while it works. */
export type FilmMessage =
  | { type: 'ready' }
  /** The track's first chunk brings what a decoder has to know. */
  | {
      type: 'chunk';
      track: 'video' | 'audio';
      data: string;
      durationUs: number;
      isKey: boolean;
      setup?: string;
    }
  | { type: 'progress'; share: number }
  | { type: 'done'; audioCodec: 'aac' | 'opus' | null }
  | { type: 'failed'; message?: string; isUnsupported: boolean };

export function readFilmMessage(text: string): FilmMessage | null {
  try {
    return JSON.parse(text) as FilmMessage;
  } catch {
    return null;
  }
}

/** Begins the film, once the page has said that it is ready. */
export const startFilm = (plan: object) => `makeFilm(${JSON.stringify(plan)})`;

/**
 * A page that draws and encodes a film. Browsers and the phone's web view both have encoders; nothing else on a phone does
 * without code of its own. `script` has a function `writeFilm(plan)`, which resolves to the sound's codec, to null for a
 * silent film, and to nothing where films can't be encoded. It runs as it stands there, so it is plain JavaScript.
 */
export const toFilmPage = (
  script: string,
) => `<!doctype html><html><head><meta charset="utf-8"></head><body><script>
${TOOLS}
${script}
addEventListener('load', () => tell({ type: 'ready' }));
</script></body></html>`;

/** What all these pages can do. */
const TOOLS = `const tell = (message) => ReactNativeWebView.postMessage(JSON.stringify(message));
const toBytes = (base64) => Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
function toBase64(bytes) {
  let text = '';
  for (let at = 0; at < bytes.length; at += 32768) text += String.fromCharCode(...bytes.subarray(at, at + 32768));
  return btoa(text);
}
const KBIT = 1000;
const KEY_EVERY = 60;
const MOST_WAITING = 6;
const pause = () => new Promise((done) => setTimeout(done));

async function findConfig(Encoder, configs) {
  if (typeof Encoder === 'undefined') return null;
  for (const config of configs) {
    const answer = await Encoder.isConfigSupported(config).catch(() => null);
    if (answer && answer.supported) return config;
  }
  return null;
}

function createEncoder(Encoder, track, config, onError) {
  const encoder = new Encoder({
    error: onError,
    output: (chunk, about) => {
      const data = new Uint8Array(chunk.byteLength);
      chunk.copyTo(data);
      const setup = about && about.decoderConfig && about.decoderConfig.description;
      tell({
        type: 'chunk', track, data: toBase64(data), durationUs: chunk.duration, isKey: chunk.type === 'key',
        ...(setup && { setup: toBase64(new Uint8Array(setup.buffer || setup, setup.byteOffset || 0, setup.byteLength)) }),
      });
    },
  });
  encoder.configure(config);
  return encoder;
}

async function encodeSound({ data, seconds, fadeSeconds }) {
  const sampleRate = 48000;
  const sound = { sampleRate, numberOfChannels: 1, bitrate: 96 * KBIT };
  const config = await findConfig(self.AudioEncoder, [{ ...sound, codec: 'mp4a.40.2' }, { ...sound, codec: 'opus' }]);
  if (!config) return null;
  const length = Math.floor(seconds * sampleRate);
  const context = new OfflineAudioContext(1, length, sampleRate);
  const source = context.createBufferSource();
  source.buffer = await context.decodeAudioData(toBytes(data).buffer);
  const volume = context.createGain();
  volume.gain.setValueAtTime(1, seconds - fadeSeconds);
  volume.gain.linearRampToValueAtTime(0, seconds);
  source.connect(volume).connect(context.destination);
  source.start();
  const samples = (await context.startRendering()).getChannelData(0);
  let failure = null;
  const encoder = createEncoder(AudioEncoder, 'audio', config, (error) => { failure = error; });
  for (let at = 0; at < length; at += sampleRate / 10) {
    const part = samples.slice(at, at + sampleRate / 10);
    const audio = new AudioData({
      format: 'f32-planar', sampleRate, numberOfFrames: part.length, numberOfChannels: 1,
      timestamp: Math.round((at * 1e6) / sampleRate), data: part,
    });
    encoder.encode(audio);
    audio.close();
  }
  await encoder.flush();
  encoder.close();
  if (failure) throw failure;
  return config.codec === 'opus' ? 'opus' : 'aac';
}

async function loadPicture(source) {
  const picture = new Image();
  picture.src = source;
  await picture.decode();
  return picture;
}


/** Has each picture painted, and encodes them all. */
async function encodePictures({ width, height, framesPerSecond, count, codecs, bitrate, paint }) {
  const size = { width, height, framerate: framesPerSecond, bitrate };
  const configs = codecs.map((codec) => ({ ...size, codec, avc: { format: 'avc' } }));
  const config = await findConfig(self.VideoEncoder, configs);
  if (!config) return false;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d', { alpha: false });
  let failure = null;
  const encoder = createEncoder(VideoEncoder, 'video', config, (error) => { failure = error; });
  const duration = Math.round(1e6 / framesPerSecond);
  for (let place = 0; place < count; place += 1) {
    while (!failure && encoder.encodeQueueSize > MOST_WAITING) await pause();
    if (failure) throw failure;
    await paint(context, place);
    const picture = new VideoFrame(canvas, { timestamp: place * duration, duration });
    encoder.encode(picture, { keyFrame: place % KEY_EVERY === 0 });
    picture.close();
    if (place % 6 === 0) {
      tell({ type: 'progress', share: place / count });
      await pause();
    }
  }
  await encoder.flush();
  encoder.close();
  return true;
}

async function makeFilm(plan) {
  try {
    const audioCodec = await writeFilm(plan);
    if (audioCodec === undefined) tell({ type: 'failed', isUnsupported: true });
    else tell({ type: 'done', audioCodec });
  } catch (error) {
    tell({ type: 'failed', message: String((error && error.message) || ''), isUnsupported: false });
  }
}`;
