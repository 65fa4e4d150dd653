import type { FilmPlan } from './filmPlan';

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

/** Begins the film, once the page has said that it is ready. */
export const startFilm = (plan: FilmPlan) => `makeFilm(${JSON.stringify(plan)})`;

export function readFilmMessage(text: string): FilmMessage | null {
  try {
    return JSON.parse(text) as FilmMessage;
  } catch {
    return null;
  }
}

/**
 * Draws and encodes a film. Browsers and the phone's web view both have encoders; nothing else on a phone does without
 * code of its own. It runs as it stands here, so it is plain JavaScript.
 */
export const FILM_PAGE = `<!doctype html><html><head><meta charset="utf-8"></head><body><script>
const tell = (message) => ReactNativeWebView.postMessage(JSON.stringify(message));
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

function createPainter(context, plan, rider, map) {
  const { width, height, scale, line, ground, pieceSize, lineColors, texts, columns, colors } = plan;
  const [wide, high] = [width / scale, height / scale];
  const trace = (points, from, to) => {
    for (let place = from; place <= to; place += 1) context.lineTo(...points[place]);
  };
  const write = (text, x, y, font, color, most) => {
    context.font = font + ' Inter, system-ui, sans-serif';
    context.fillStyle = color;
    let shown = text;
    while (shown.length > 1 && context.measureText(shown).width > most) shown = shown.slice(0, -2).trimEnd() + '…';
    context.fillText(shown, x, y);
  };
  const drawWay = ({ passed, tip, nearness }) => {
    const last = Math.min(lineColors.length - 1, Math.floor(passed / pieceSize));
    for (const [width, opacity] of [[16, 0.12], [10, 0.16], [5, 1]]) {
      context.lineWidth = width / nearness;
      context.globalAlpha = opacity;
      context.lineCap = opacity === 1 ? 'round' : 'butt';
      for (let piece = 0; piece <= last; piece += 1) {
        context.strokeStyle = lineColors[piece];
        context.beginPath();
        trace(line, piece * pieceSize, piece === last ? passed : (piece + 1) * pieceSize);
        if (piece === last) context.lineTo(...tip);
        context.stroke();
      }
    }
    context.globalAlpha = 1;
    return lineColors[last];
  };
  const drawRider = (turn, color) => {
    context.rotate((turn * Math.PI) / 180);
    if (rider) context.drawImage(rider, -24, -24, 48, 48);
    else if (plan.rider.emoji) {
      context.font = '34px sans-serif';
      context.textAlign = 'center';
      context.textBaseline = 'middle';
      context.fillText(plan.rider.emoji, 0, 2);
    } else {
      context.fillStyle = '#ffffff';
      context.beginPath();
      context.arc(0, 0, 14, 0, 7);
      context.fill();
      context.fillStyle = color;
      context.fill(new Path2D('M0-10L8 8L0 4L-8 8Z'));
    }
  };
  return (frame) => {
    const { x, y, nearness, tip, turn, values } = frame;
    context.setTransform(scale, 0, 0, scale, 0, 0);
    context.fillStyle = colors.ground;
    context.fillRect(0, 0, wide, high);
    context.save();
    context.translate(wide / 2, high / 2);
    context.scale(nearness, nearness);
    context.translate(-x, -y);
    context.lineJoin = 'round';
    if (map) context.drawImage(map, plan.map.x, plan.map.y, plan.map.width, plan.map.height);
    else {
      context.strokeStyle = colors.lines;
      context.lineWidth = 1 / nearness;
      context.beginPath();
      for (const [fromX, fromY, toX, toY] of ground) {
        context.moveTo(fromX, fromY);
        context.lineTo(toX, toY);
      }
      context.stroke();
    }
    context.strokeStyle = 'rgba(255,255,255,0.16)';
    context.lineWidth = 4 / nearness;
    context.beginPath();
    trace(line, 0, line.length - 1);
    context.stroke();
    const color = drawWay(frame);
    context.translate(...tip);
    context.scale(1 / nearness, 1 / nearness);
    drawRider(turn, color);
    context.restore();

    const shade = context.createLinearGradient(0, high - 230, 0, high);
    shade.addColorStop(0, colors.ground + '00');
    shade.addColorStop(0.45, colors.ground + 'e6');
    shade.addColorStop(1, colors.ground);
    context.fillStyle = shade;
    context.fillRect(0, high - 230, wide, 230);
    context.textAlign = 'left';
    context.textBaseline = 'alphabetic';
    const room = wide - 48;
    write(texts.title, 24, high - 118, '700 24px', colors.ink, room);
    write(texts.day, 24, high - 98, '400 13px', colors.inkMuted, room);
    const shares = columns.reduce((sum, column) => sum + column.room, 0);
    let left = 24;
    columns.forEach(({ label, room: share }, place) => {
      const most = (room * share) / shares;
      write(label, left, high - 58, '400 12px', colors.inkMuted, most - 4);
      write(values[place], left, high - 34, '700 17px', colors.ink, most - 4);
      left += most;
    });
    if (map) write(plan.map.credit, 24, high - 12, '400 9px', colors.inkMuted, room);
  };
}

async function makeFilm(plan) {
  try {
    const { width, height, framesPerSecond, frames } = plan;
    const size = { width, height, framerate: framesPerSecond, bitrate: 5000 * KBIT };
    const config = await findConfig(
      self.VideoEncoder,
      ['avc1.640020', 'avc1.4d0020', 'avc1.42e020'].map((codec) => ({ ...size, codec, avc: { format: 'avc' } })),
    );
    if (!config) return tell({ type: 'failed', isUnsupported: true });
    for (const { weight, data } of plan.fonts)
      document.fonts.add(await new FontFace('Inter', toBytes(data), { weight }).load());
    const audioCodec = await encodeSound(plan.sound).catch(() => null);
    const rider = plan.rider.picture && (await loadPicture(plan.rider.picture));
    const map = plan.map && (await loadPicture(plan.map.picture));
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const paint = createPainter(canvas.getContext('2d', { alpha: false }), plan, rider, map);
    let failure = null;
    const encoder = createEncoder(VideoEncoder, 'video', config, (error) => { failure = error; });
    const duration = Math.round(1e6 / framesPerSecond);
    for (const [place, frame] of frames.entries()) {
      while (!failure && encoder.encodeQueueSize > MOST_WAITING) await pause();
      if (failure) throw failure;
      paint(frame);
      const picture = new VideoFrame(canvas, { timestamp: place * duration, duration });
      encoder.encode(picture, { keyFrame: place % KEY_EVERY === 0 });
      picture.close();
      if (place % 6 === 0) {
        tell({ type: 'progress', share: place / frames.length });
        await pause();
      }
    }
    await encoder.flush();
    encoder.close();
    tell({ type: 'done', audioCodec });
  } catch (error) {
    tell({ type: 'failed', message: String((error && error.message) || ''), isUnsupported: false });
  }
}
addEventListener('load', () => tell({ type: 'ready' }));
</script></body></html>`;
