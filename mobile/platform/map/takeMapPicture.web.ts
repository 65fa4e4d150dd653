import { Map as Chart, setWorkerUrl } from 'maplibre-gl';
import type { MapPictureWish } from './mapModel';
import { toMapStyle } from './mapStyle';
import { WORKER_URL } from './workerUrl';

setWorkerUrl(WORKER_URL);

const MOST_MS = 20_000;
/** Pixels in a point. */
const SHARPNESS = 2;

/** Resolves to a still picture of the ground, as an address that holds all of it. */
export async function takeMapPicture({
  center,
  zoom,
  width,
  height,
  colors,
}: MapPictureWish): Promise<string> {
  const container = document.createElement('div');
  container.ariaHidden = 'true';
  container.style.cssText = `position:fixed;left:200vw;width:${width}px;height:${height}px`;
  document.body.append(container);
  const chart = new Chart({
    container,
    style: toMapStyle(colors),
    center,
    zoom,
    interactive: false,
    attributionControl: false,
    fadeDuration: 0,
    pixelRatio: SHARPNESS,
    canvasContextAttributes: { preserveDrawingBuffer: true },
  });
  try {
    await new Promise<void>((resolve, reject) => {
      setTimeout(() => reject(new Error('The map took too long.')), MOST_MS);
      void chart.once('idle', () => resolve());
    });
    return chart.getCanvas().toDataURL('image/jpeg', 0.9);
  } finally {
    chart.remove();
    container.remove();
  }
}
