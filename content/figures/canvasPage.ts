import { execFileSync } from 'node:child_process';
import { chromium } from 'playwright-core';

/** A browser's page on which pictures are drawn and encoded. */
export async function openCanvasPage() {
  const executablePath =
    process.env['CHROMIUM'] ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim();
  const browser = await chromium.launch({ executablePath });
  const page = await (await browser.newContext()).newPage();
  // Encoders work only on pages that count as secure.
  await page.route('http://localhost/**', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await page.goto('http://localhost/');

  const encodePicture = async (
    svg: string,
    width: number,
    height = width,
    type: 'image/webp' | 'image/jpeg' | 'image/png' = 'image/webp',
  ): Promise<Buffer> => {
    const encoded = await page.evaluate(
      async ({ text, size, format }) => {
        const image = new Image();
        image.src = `data:image/svg+xml,${encodeURIComponent(text)}`;
        await image.decode();
        const canvas = Object.assign(document.createElement('canvas'), size);
        canvas.getContext('2d')?.drawImage(image, 0, 0, size.width, size.height);
        return canvas.toDataURL(format, 0.86).split(',')[1] ?? '';
      },
      { text: svg, size: { width, height }, format: type },
    );
    return Buffer.from(encoded, 'base64');
  };
  return { page, encodePicture, close: () => browser.close() };
}
