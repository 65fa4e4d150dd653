import { createHash, randomBytes } from 'node:crypto';
import { mkdtemp, readFile, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { toString } from 'qrcode';
import { afterAll, beforeAll, expect, test as base } from 'vitest';
import type { CameraHandle } from '#/platform/camera/CameraPreview';
import { PushupTracker } from '@corvanta/shared/src/games/pushups/PushupTracker';
import type { PushupSensorFrame } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { MapHandle } from '#/platform/map/mapModel';
import type { OwnPageHandle } from '#/platform/web-view/ownPage';
import { root } from '../scripts/tools.ts';
import { type RunningServer, start } from '../server/src/start.ts';
import type { CreateElement, Kinds, Show } from './device-app/index.ts';
import { launchBrowser } from './harness.ts';

declare const kinds: Kinds;
declare const show: Show;
declare const createElement: CreateElement;

let server: RunningServer;
let browser: Browser;

beforeAll(async () => {
  server = await start({ page: join(root, '.build/device-app') });
  browser = await launchBrowser();
});
afterAll(async () => {
  await browser.close();
  await server.close();
});

const test = base.extend<{ page: Page }>({
  page: async ({}, lend) => {
    const phone = await browser.newContext();
    const page = await phone.newPage();
    await page.goto(server.url);
    await page.mouse.click(10, 10); // browsers refuse sounds before the first touch
    await lend(page);
    await phone.close();
  },
});

/** Silence of a length in seconds, as the address of a wave file. */
function toSoundAddress(seconds: number) {
  const bytes = Buffer.alloc(44 + seconds * 8000, 128);
  bytes.write('RIFF');
  bytes.writeUInt32LE(bytes.length - 8, 4);
  bytes.write('WAVEfmt ', 8);
  // One channel of 8000 samples a second, a byte each.
  [16, 0x1_0001, 8000, 8000, 0x8_0001].forEach((word, index) => bytes.writeUInt32LE(word, 16 + index * 4));
  bytes.write('data', 36);
  bytes.writeUInt32LE(bytes.length - 44, 40);
  return `data:audio/wav;base64,${bytes.toString('base64')}`;
}

test('a sound tells where it is, and once that it ended', async ({ page }) => {
  const reports = await page.evaluate(async (address) => {
    const { createSoundPlayer } = await kinds.audio();
    const player = createSoundPlayer(address, { volume: 0.5 });
    player.setSpeed(2, false);
    const told: { position: number; hasJustEnded: boolean }[] = [];
    const ended = new Promise<void>((resolve) => {
      player.onStatus((status) => {
        told.push(status);
        if (status.hasJustEnded) setTimeout(resolve, 300);
      });
    });
    player.play();
    await ended;
    player.release();
    return told;
  }, toSoundAddress(2));
  expect(reports.filter((status) => status.hasJustEnded)).toHaveLength(1);
  expect(reports.at(-1)?.position).toBeCloseTo(2, 1);
  expect(reports.some(({ position }) => position > 0.2 && position < 1.8)).toBe(true);
});

test('a sound that is missing says so', async ({ page }) => {
  const hasFailed = await page.evaluate(async () => {
    const { createSoundPlayer } = await kinds.audio();
    const player = createSoundPlayer('/missing.wav');
    return new Promise((resolve) => {
      player.onStatus((status) => status.hasFailed && resolve(true));
      player.play();
    });
  });
  expect(hasFailed).toBe(true);
});

test('background ticks come until the last owner has stopped', async ({ page }) => {
  const [withTwo, withOne, withNone] = await page.evaluate(async () => {
    const { onBackgroundTick, startBackgroundAudio, stopBackgroundAudio } = await kinds.backgroundAudio();
    let ticks = 0;
    onBackgroundTick(() => (ticks += 1));
    const countFor = async (ms: number) => {
      ticks = 0;
      await new Promise((resolve) => setTimeout(resolve, ms));
      return ticks;
    };
    startBackgroundAudio('run', 'Run');
    startBackgroundAudio('countdown', 'Countdown');
    const two = await countFor(1000);
    stopBackgroundAudio('run');
    const one = await countFor(1000);
    stopBackgroundAudio('countdown');
    return [two, one, await countFor(600)];
  });
  expect(withTwo).toBeGreaterThan(1);
  expect(withOne).toBeGreaterThan(1);
  expect(withNone).toBe(0);
});

test('a file is downloaded whole or not at all, and found again after a restart', async ({ page }) => {
  const model = randomBytes(300_000);
  const md5 = createHash('md5').update(model).digest('hex');
  await page.route('**/model.glb', (route) => route.fulfill({ body: model }));
  await page.route('**/gone.glb', (route) => route.fulfill({ status: 404, body: 'Not found' }));

  const first = await page.evaluate(async (wantedMd5) => {
    const folder = await (await kinds.deviceFolder()).openDeviceFolder('models');
    const shares: number[] = [];
    const wanted = { url: '/model.glb', name: 'cup.glb', bytes: 300_000 };
    const refusalOf = (download: Promise<string>) => download.then(String, (error: Error) => error.name);
    const refusals = [
      await refusalOf(folder.download({ ...wanted, md5: 'another' })),
      await refusalOf(folder.download({ ...wanted, bytes: 5 })),
      await refusalOf(folder.download({ url: '/gone.glb', name: 'cup.glb' })),
      await refusalOf(folder.download({ ...wanted, name: '../cup.glb' })),
    ];
    const wasFound = folder.find('cup.glb') !== null;
    await Promise.all([
      folder.download({ ...wanted, md5: wantedMd5 }, { onProgress: (share) => shares.push(share) }),
      folder.download({ ...wanted, md5: wantedMd5 }),
    ]);
    await folder.download({ url: '/gone.glb', name: 'cup.glb' }).catch(() => {});
    return { refusals, wasFound, lastShare: shares.at(-1) };
  }, md5);
  expect(first).toEqual({
    refusals: ['IncompleteDownload', 'IncompleteDownload', 'Error', 'Error'],
    wasFound: false,
    lastShare: 1,
  });

  await page.reload();
  const kept = await page.evaluate(async () => {
    const folder = await (await kinds.deviceFolder()).openDeviceFolder('models');
    const { readBase64 } = await kinds.readFile();
    const content = await readBase64(folder.find('cup.glb') ?? '');
    await folder.clear();
    return { content, isFound: folder.find('cup.glb') !== null };
  });
  expect(kept).toEqual({ content: model.toString('base64'), isFound: false });
});

// At times the browser closes a page too quickly for any write.
test('what a closing page writes is kept, though it was still reading', { retry: 4 }, async ({ page }) => {
  await page.evaluate(async () => {
    const { keyValueStore } = await kinds.keyValueStore();
    await keyValueStore.set('reps', '8');
    addEventListener('pagehide', () => {
      void keyValueStore.get('reps');
      void keyValueStore.set('reps', '12');
    });
  });
  await page.reload();
  expect(await page.evaluate(async () => (await kinds.keyValueStore()).keyValueStore.get('reps'))).toBe('12');
});

test('a chosen document is read, and one that was written goes among the downloads', async ({ page }) => {
  page.on('filechooser', (chooser) =>
    chooser.setFiles([{ name: 'Läufe.csv', mimeType: 'text/csv', buffer: Buffer.from('Datum;Länge') }]),
  );
  const offered = page.waitForEvent('download');
  const read = await page.evaluate(async () => {
    const { pickDocuments } = await kinds.documents();
    const { readText } = await kinds.readFile();
    const { shareFile } = await kinds.share();
    const [document] = await pickDocuments({ types: ['text/csv'] });
    if (!document) return null;
    const text = await readText(document.uri);
    const folder = await (await kinds.deviceFolder()).openDeviceFolder('exports');
    await folder.write('runs.csv', 'old');
    const uri = await folder.write('runs.csv', text.toUpperCase());
    const shared = await shareFile({ uri, name: 'runs.csv', type: 'text/csv' }, 'Export');
    return { name: document.name, bytes: document.bytes, text, shared };
  });
  expect(read).toEqual({ name: 'Läufe.csv', bytes: 12, text: 'Datum;Länge', shared: 'download' });
  expect(await readFile(await (await offered).path(), 'utf8')).toBe('DATUM;LÄNGE');
});

test('another site opens in a window that has no hold on the app, until it is closed', async ({ page }) => {
  const opened = page.waitForEvent('popup');
  const visit = page.evaluate(async () => {
    const { openInAppBrowser } = await kinds.inAppBrowser();
    await openInAppBrowser('/?elsewhere');
    return 'closed';
  });
  const site = await opened;
  await site.waitForURL('**/?elsewhere');
  expect(await site.evaluate(() => window.opener as unknown)).toBeNull();
  const first = await Promise.race([visit, page.waitForTimeout(600).then(() => 'still open')]);
  expect(first).toBe('still open');
  await site.evaluate(() => window.close());
  expect(await visit).toBe('closed');
});

test('a shake of the phone is felt once, and the mouse leans it', async ({ page }) => {
  await page.mouse.move(600, 300);
  const felt = await page.evaluate(async () => {
    const { useLean, useShake } = await kinds.motion();
    let shakes = 0;
    let lean: { value: number } | null = null;
    await new Promise<void>((resolve) => {
      show(() => {
        useShake(() => (shakes += 1));
        lean = useLean();
        setTimeout(resolve, 100);
        return null;
      });
    });
    for (let swing = 0; swing < 12; swing += 1) {
      Date.now = () => 1000 + 90 * swing;
      const x = swing % 2 ? 30 : -30;
      dispatchEvent(new DeviceMotionEvent('devicemotion', { acceleration: { x, y: 0, z: 0 } }));
    }
    dispatchEvent(new PointerEvent('pointermove', { pointerType: 'mouse', clientX: 0 }));
    return { shakes, lean: lean as unknown };
  });
  expect(felt).toMatchObject({ shakes: 1, lean: { value: -0.7 } });
});

test('phrases are heard while the recogniser listens', async ({ page }) => {
  await page.evaluate(() => localStorage.setItem('corvanta-simulated-speech', 'on'));
  const heard = await page.evaluate(async () => {
    const { speechRecognizer } = await kinds.recognition();
    const reports: unknown[] = [];
    speechRecognizer.onHeard((report) => reports.push('texts' in report ? report.texts[0] : report.type));
    const say = (detail: string) => dispatchEvent(new CustomEvent('corvanta-speech', { detail }));
    say('nobody listens');
    speechRecognizer.start({ language: 'en-US', isInterim: true });
    say('next lap');
    say('too late');
    return reports;
  });
  expect(heard).toEqual(['start', 'speechstart', 'next', 'next lap', 'next lap', 'end']);
});

test('the microphone records until it is told to stop, and is free again', async () => {
  const phone = await launchBrowser([
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    '--autoplay-policy=no-user-gesture-required',
  ]);
  const app = await phone.newPage();
  await app.goto(server.url);
  const { durationSeconds, uri, heard, isFree } = await app.evaluate(async () => {
    const tracks: MediaStreamTrack[] = [];
    const { mediaDevices } = navigator;
    const listen = mediaDevices.getUserMedia.bind(mediaDevices);
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await listen(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    const { startRecording } = await kinds.recording();
    (await startRecording()).cancel();
    const recorder = await startRecording();
    await new Promise((resolve) => setTimeout(resolve, 900));
    const recording = await recorder.stop();
    const sound = new Audio(recording?.uri);
    await sound.play();
    await new Promise((resolve) => sound.addEventListener('ended', resolve));
    const isFree = tracks.every(({ readyState }) => readyState === 'ended');
    return { ...recording, heard: sound.currentTime, isFree };
  });
  await phone.close();
  expect(uri).toMatch(/\.(webm|m4a)$/); // whoever sends it reads from this what it is
  expect(heard).toBeGreaterThan(0.4);
  expect(durationSeconds).toBeGreaterThan(0.8);
  expect(isFree).toBe(true);
});

test("the microphone's sound arrives in chunks while somebody listens", async () => {
  const phone = await launchBrowser(['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream']);
  const app = await phone.newPage();
  await app.goto(server.url);
  const chunks = await app.evaluate(async () => {
    const { microphone } = await kinds.microphone();
    const heard: string[] = [];
    const until = async (count: number) => {
      while (heard.length < count) await new Promise((resolve) => setTimeout(resolve, 50));
    };
    const stop = await microphone.open((chunk) => heard.push(chunk));
    await until(10);
    await stop();
    const { length } = heard;
    await new Promise((resolve) => setTimeout(resolve, 400));
    return heard.length <= length + 1 ? heard : [];
  });
  await phone.close();
  expect(chunks.length).toBeGreaterThan(9);
  expect(new Set(chunks.map((chunk) => atob(chunk).length))).toEqual(new Set([4800])); // a tenth of a second
  expect(chunks.some((chunk) => /[^A=]/.test(chunk))).toBe(true); // the device beeps
});

test('the camera reads a code and takes a photo in which it stands, too', async ({ page }) => {
  const folder = await mkdtemp(join(tmpdir(), 'camera-'));
  await page.setViewportSize({ width: 640, height: 480 });
  await page.setContent(await toString('CORVANTA-42', { type: 'svg', width: 400 }));
  await page.screenshot({ type: 'jpeg', path: join(folder, 'film.mjpeg') });

  const phone = await launchBrowser([
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${join(folder, 'film.mjpeg')}`,
  ]);
  const app = await phone.newPage();
  await app.route(/^https?:\/\/(?!localhost)/, (route) => route.abort());
  await app.goto(server.url);
  const seen = await app.evaluate(async () => {
    const { CameraPreview } = await kinds.camera();
    const { askForCameraPermission } = await kinds.cameraPermission();
    const { readCodes } = await kinds.readCodes();
    const permission = await askForCameraPermission();
    const camera: { current: CameraHandle | null } = { current: null };
    const code = await new Promise((resolve) => {
      show(() => CameraPreview({ ref: camera, codeTypes: ['qr'], onCode: resolve }));
    });
    const photo = await camera.current?.takePhoto(0.8);
    const inPhoto = await readCodes(photo?.uri ?? '', ['qr', 'ean13']);
    return { permission, code, inPhoto };
  });
  await phone.close();
  const code = { text: 'CORVANTA-42', type: 'qr' };
  expect(seen).toEqual({ permission: 'granted', code, inPhoto: [code] });
});

/** The address of each frame of a film in which somebody does one push-up after another above the camera. */
const filmPushups = (page: Page, portrait: string) =>
  page.evaluate(async (address) => {
    const face = new Image();
    face.src = address;
    await face.decode();
    const picture = Object.assign(document.createElement('canvas'), { width: 320, height: 240 });
    const context = picture.getContext('2d');
    return Array.from({ length: 60 }, (_none, frame) => {
      const distance = 46 - 32 * (0.5 - Math.cos((frame / 60) * 2 * Math.PI) / 2);
      const scale = 55 / distance;
      context?.fillRect(0, 0, 320, 240);
      context?.drawImage(face, 160 - 100 * scale, 120 - 68 * scale, face.width * scale, face.height * scale);
      return picture.toDataURL('image/jpeg', 0.8).split(',')[1] ?? '';
    });
  }, portrait);

test('the camera sees each push-up of whoever is above it', async ({ page }) => {
  const folder = await mkdtemp(join(tmpdir(), 'camera-'));
  const portrait = await readFile(join(root, 'e2e/device-app/portrait.jpg'), 'base64');
  const frames = await filmPushups(page, `data:image/jpeg;base64,${portrait}`);
  const film = join(folder, 'film.mjpeg');
  await writeFile(film, Buffer.concat(frames.map((frame) => Buffer.from(frame, 'base64'))));
  const phone = await launchBrowser([
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${film}`,
  ]);
  const app = await phone.newPage();
  await app.goto(server.url);
  const seen = await app.evaluate(async () => {
    const { PushupSensorNativeView } = await kinds.pushupSensor();
    const taken: PushupSensorFrame[] = [];
    await new Promise<void>((resolve, reject) => {
      const onFrame = (frame: PushupSensorFrame) => {
        // After the first picture the finder still gets ready, on a busy machine for seconds.
        if (frame.ts - (taken.at(-1)?.ts ?? 0) > 1000) taken.length = 0;
        taken.push(frame);
        if (frame.ts - (taken[0]?.ts ?? 0) > 9000) resolve();
      };
      const onFailed = () => reject(new Error('The camera has failed.'));
      show(() => createElement(PushupSensorNativeView, { mode: 'standard', onFrame, onFailed }));
    });
    return taken;
  });
  await phone.close();
  const tracker = new PushupTracker();
  tracker.startCounting();
  for (const frame of seen) tracker.step(frame);
  expect(tracker.state.count).toBeGreaterThanOrEqual(3); // one in two seconds
  expect(tracker.state.count).toBeLessThanOrEqual(5);
  expect(tracker.state.hint).toBeNull();
}, 60_000);

test("a page of the app's own and the app talk, and the app's data stays out of its reach", async ({
  page,
}) => {
  const told = await page.evaluate(async () => {
    localStorage.setItem('token', 'secret');
    const { OwnPage } = await kinds.ownPage();
    const frame: { current: OwnPageHandle | null } = { current: null };
    const messages: string[] = [];
    const html = `<!doctype html><html><head><title>Film</title></head><body><script>
      const tell = (text) => ReactNativeWebView.postMessage(text);
      window.play = (film) => tell('plays ' + film + ' from ' + document.baseURI);
      try { tell(parent.localStorage.getItem('token')); } catch { tell('kept out'); }
    </script></body></html>`;
    await new Promise<void>((resolve) => {
      const onMessage = (text: string) => {
        messages.push(text);
        if (messages.length === 1) frame.current?.run('play("Läufe & mehr")');
        else resolve();
      };
      show(() => OwnPage({ ref: frame, html, baseUrl: 'https://corvanta.example/', onMessage }));
    });
    return messages;
  });
  expect(told).toEqual(['kept out', 'plays Läufe & mehr from https://corvanta.example/']);
});

test('a request tells how much of it has gone out, and can be given up', async ({ page }) => {
  const sent = await page.evaluate(async () => {
    const { sendWithProgress } = await kinds.sendWithProgress();
    const shares: number[] = [];
    const send = (signal: AbortSignal) => {
      const body = new FormData();
      body.append('file', new Blob([new Uint8Array(4_000_000)], { type: 'video/mp4' }), 'film.mp4');
      const message = { method: 'POST', headers: { 'X-App-Version': '1.0.0' }, body, signal };
      return sendWithProgress('/api/media-assets', message, (share) => shares.push(share));
    };
    const answer = await send(new AbortController().signal);
    const text = await answer.text();
    const givenUp = new AbortController();
    const second = send(givenUp.signal).catch((failure: Error) => failure.message);
    givenUp.abort();
    return { ok: answer.ok, status: answer.status, text, last: shares.at(-1), second: await second };
  });
  expect(sent).toMatchObject({ ok: false, status: 401, last: 1, second: 'The request was not answered.' });
  expect(JSON.parse(sent.text)).toMatchObject({ code: 'not_signed_in' });
});

const OPTIONS = { accuracy: 'best', distanceIntervalM: 3, timeIntervalMs: 1000 } as const;

test("the browser's own position feeds a recording until it is stopped", async ({ page }) => {
  await page.context().grantPermissions(['geolocation']);
  const moveTo = (latitude: number) =>
    page.context().setGeolocation({ latitude, longitude: 11.5, accuracy: 8 });
  await moveTo(48.1);
  const status = await page.evaluate(async (options) => {
    const { defineLocationTask, startLocationUpdates } = await kinds.locationTask();
    defineLocationTask('run', async ([sample]) => {
      document.title = `${sample?.coords.latitude}`;
    });
    await startLocationUpdates('run', options, { title: 'Run', body: 'Recording' });
    return (await (await kinds.location()).askForLocationPermission()).status;
  }, OPTIONS);
  expect(status).toBe('granted');
  await expect.poll(() => page.title()).toBe('48.1');
  await moveTo(48.2);
  await expect.poll(() => page.title()).toBe('48.2');

  await page.evaluate(async () => (await kinds.locationTask()).stopLocationUpdates('run'));
  await moveTo(48.3);
  await page.evaluate(async () => (await kinds.location()).getPosition());
  expect(await page.title()).toBe('48.2');
});

test('a track is run along in place of the real position', async ({ page }) => {
  const gpx = '<gpx><trkpt lat="48" lon="11"/><trkpt lat="48.0009" lon="11"/></gpx>';
  await page.evaluate((track) => localStorage.setItem('corvanta-simulated-track', track), `data:,${gpx}`);
  const ran = await page.evaluate(async (options) => {
    const { watchPosition } = await kinds.location();
    const latitudes: number[] = [];
    await new Promise<void>((resolve) => {
      void watchPosition(options, ({ coords }) => {
        if (latitudes.push(coords.latitude) === 3) resolve();
      });
    });
    return latitudes;
  }, OPTIONS);
  expect(ran[0]).toBe(48);
  expect(ran[2]).toBeGreaterThan(ran[1] ?? 90);
});

test('a map draws lines and markers, tells where it was touched, and goes elsewhere', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 500 });
  const thrown: Error[] = [];
  page.on('pageerror', (error) => thrown.push(error));
  await page.evaluate(async () => {
    const { MapView } = await kinds.map();
    const { MapMarker } = await kinds.mapMarker();
    const report = (told: unknown) => (document.title = JSON.stringify(told));
    const line = {
      type: 'Feature' as const,
      properties: {},
      geometry: { type: 'LineString' as const, coordinates: [[11, 48] as LngLat, [12, 48] as LngLat] },
    };
    const map: { current: MapHandle | null } = { current: null };
    Object.assign(globalThis, { map });
    show(() =>
      createElement(
        MapView,
        {
          ref: map,
          label: 'Route',
          colors: { land: '#ffffff', water: '#0000ff', borders: '#cccccc' },
          initialFrame: { center: [11.5, 48], zoom: 9 },
          sources: [
            {
              id: 'route',
              data: line,
              layers: [{ id: 'line', type: 'line', paint: { 'line-color': '#ff0000', 'line-width': 20 } }],
            },
          ],
          onPress: (place) => report({ pressed: place.map(Math.round) }),
          onMoved: ({ zoom, isByHand }) => report({ zoom, isByHand }),
        },
        createElement(() => MapMarker({ place: [11.5, 48], children: 'Start' })),
      ),
    );
  });
  const marker = page.getByText('Start');
  await marker.waitFor();
  const { x = 0, width = 0 } = (await marker.boundingBox()) ?? {};
  expect(x + width / 2).toBeCloseTo(195, 0);
  const colourAt = async (left: number, top: number) => {
    const clip = { x: left, y: top, width: 1, height: 1 };
    const png = `data:image/png;base64,${(await page.screenshot({ clip })).toString('base64')}`;
    return page.evaluate(async (address) => {
      const picture = await createImageBitmap(await (await fetch(address)).blob());
      const pen = new OffscreenCanvas(1, 1).getContext('2d');
      pen?.drawImage(picture, 0, 0);
      return [...(pen?.getImageData(0, 0, 1, 1).data ?? [])].slice(0, 3);
    }, png);
  };
  await expect.poll(() => colourAt(60, 250)).toEqual([255, 0, 0]);
  expect(await colourAt(60, 100)).toEqual([255, 255, 255]);

  await page.mouse.click(60, 100);
  await expect.poll(() => page.title()).toBe('{"pressed":[11,48]}');
  await page.evaluate(() =>
    (globalThis as unknown as { map: { current: MapHandle } }).map.current.show({
      center: [-30, 40],
      zoom: 2,
    }),
  );
  await expect.poll(() => page.title()).toBe('{"zoom":2,"isByHand":false}');
  await expect.poll(() => colourAt(195, 250)).toEqual([0, 0, 255]);
  expect(thrown).toEqual([]);
});

test('a strap and a health platform are there only when they are simulated', async ({ page }) => {
  const look = () =>
    page.evaluate(async () => {
      const { bluetoothRadio } = await kinds.bluetooth();
      const { healthPlatform } = await kinds.health();
      const value = { deviceId: 'fake-strap', service: '180d', characteristic: '2a37' };
      await bluetoothRadio?.connect(value.deviceId, 1000);
      const beat = await new Promise<number[] | null>((resolve) => {
        if (bluetoothRadio) void bluetoothRadio.follow(value, resolve);
        else resolve(null);
      });
      return { beat, status: await healthPlatform.getSdkStatus() };
    });
  expect(await look()).toEqual({ beat: null, status: 'SDK_UNAVAILABLE' });
  await page.evaluate(() => {
    localStorage.setItem('corvanta-simulated-strap', 'on');
    localStorage.setItem('corvanta-simulated-health', 'on');
  });
  await page.reload();
  const { beat, status } = await look();
  expect(beat).toEqual([6, expect.closeTo(128, -2)]);
  expect(status).toBe('SDK_AVAILABLE');
});
