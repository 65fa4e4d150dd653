import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';

let server: RunningServer;
beforeAll(async () => {
  server = await start();
});
afterAll(() => server.close());

const read = async (path: string, headers = {}) => (await fetch(`${server.url}${path}`, { headers })).text();
const partsOf = (page: string) => [...page.matchAll(/<h2 id="([^"]*)"/g)].map(([, id]) => id);

test.each(['help', 'coaching', 'download', 'terms', 'privacy'])(
  'the page "%s" has the same parts in the app’s language, whatever the browser speaks',
  async (page) => {
    const english = await read(`/${page}?hideNavigation=1&language=en-US`, { 'Accept-Language': 'es' });
    const spanish = await read(`/${page}?hideNavigation=1&language=es-MX`);
    expect(english).toContain('<html lang="en">');
    expect(spanish).toContain('<html lang="es">');
    expect(partsOf(spanish)).toHaveLength(partsOf(english).length);
  },
);

test('the app’s buttons lead to the same parts of the coaching guide in both languages', async () => {
  const parts = partsOf(await read('/coaching?language=en-US'));
  expect(parts).toContain('time-off');
  expect(partsOf(await read('/coaching?language=es-MX'))).toEqual(parts);
});
