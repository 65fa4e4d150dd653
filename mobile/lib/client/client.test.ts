import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type RunningServer, start } from '../../../server/src/start';
import { setLanguage } from '#/lib/localization/chosenLanguage';
import { sendWithProgress } from '#/platform/network/sendWithProgress';
import { getApiErrorDetails, getErrorMessage } from './apiErrors';
import { APP_INFO_HEADERS, applyDeepLinkAttribution, buildAppInfoHeaders } from './appInfoHeaders';
import { captureReferralOfLink } from './referral';
import { isAccessTokenExpired } from './jwtClaims';
import { resolveApiBaseUrl } from './resolveApiBaseUrl';
import { createRestClient, toQueryString } from './restClient';

vi.mock('#/platform/network/sendWithProgress', { spy: true });

const TESTING = 'https://testing.example/api';
const BUILD = {
  isDev: false,
  platform: 'android',
  testingServerUrl: TESTING,
  privateHostSuffix: '.mesh.example',
};

test.each([
  ['release, remote', { configuredUrl: 'https://api.example/api' }, 'https://api.example/api'],
  ['release, a path of its own server', { configuredUrl: '/api' }, '/api'],
  ['release, local', { configuredUrl: 'http://LOCALHOST:5000/api' }, TESTING],
  ['release, private network', { configuredUrl: 'http://ada.mesh.example/api' }, TESTING],
  ['release, nothing set', { configuredUrl: '' }, TESTING],
  ['cable', { isDev: true, bundlerHost: 'localhost:8081' }, 'http://127.0.0.1:5000/api'],
  ['emulator', { isDev: true, bundlerHost: '10.0.2.2:8081' }, 'http://10.0.2.2:5000/api'],
  [
    'cable, remote',
    { isDev: true, bundlerHost: 'localhost:8081', configuredUrl: 'https://api.example/api' },
    'https://api.example/api',
  ],
  ['development elsewhere', { isDev: true, platform: 'web' }, 'http://localhost:5000/api'],
])('the server of a build: %s', (_name, inputs, address) => {
  expect(resolveApiBaseUrl({ ...BUILD, ...inputs })).toBe(address);
});

test.each([{ configuredUrl: 'HTTP://api.example/api' }, { testingServerUrl: 'http://testing.example/api' }])(
  'a release refuses a server without encryption: %o',
  (inputs) => expect(() => resolveApiBaseUrl({ ...BUILD, ...inputs })).toThrow('https:'),
);

test('the first link that tells where somebody came from counts, for all later requests', async () => {
  const attribution = () => APP_INFO_HEADERS['X-App-Attribution'];
  for (const link of [null, 'corvanta://w/1', 'https://corvanta.example/?utm_medium=mail#utm_source=x']) {
    applyDeepLinkAttribution(link);
    expect(attribution()).toBeUndefined();
  }
  applyDeepLinkAttribution('https://corvanta.example/?utm_source=a%20friend&page=2#top');
  applyDeepLinkAttribution('https://corvanta.example/?utm_source=later');
  expect(attribution()).toBe('utm_source=a+friend');
  await captureReferralOfLink('https://corvanta.example/post/1?ref=noah#top');
  await captureReferralOfLink('https://corvanta.example/post/2?ref=mia');
  expect(attribution()).toBe('cv_ref=noah&utm_source=a+friend');
  expect(buildAppInfoHeaders({ version: '1', platform: 'web' })).not.toHaveProperty('X-App-Build');
});

test('a token counts as expired only when it says so', () => {
  const token = (claims: unknown) => `a.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.c`;
  const now = 1_000_000_000_000;
  expect(isAccessTokenExpired(token({ exp: 1_000_000_000 }), now)).toBe(true);
  expect(isAccessTokenExpired(token({ exp: 1_000_000_600, name: 'Żółć?>' }), now)).toBe(false);
  for (const unreadable of ['', 'x', 'a.%%%.c', token({ exp: 'soon' }), token(null)]) {
    expect(isAccessTokenExpired(unreadable, now)).toBe(false);
  }
});

test.each([
  ['gone', { message: 'gone' }],
  [null, { message: 'Something went wrong. Please try again.' }],
  [
    { error: { message: 'Taken', status: 409 }, message: 'x' },
    { status: 409, message: 'Taken' },
  ],
  [{ response: { status: 404, data: { error: { message: 'No' } } } }, { status: 404, message: 'No' }],
  [
    { response: { data: { message: '' } }, status: 400 },
    { status: 400, message: '' },
  ],
  [Object.assign(new Error('Taken'), { status: 409 }), { status: 409, message: 'Taken' }],
])('a failure is described: %o', (failure, details) => {
  expect(getApiErrorDetails(failure)).toEqual(details);
});

test('absent values are left out of a query, and lists repeat their name', () => {
  expect(toQueryString({ a: null, b: undefined, ids: ['x&y', 2], on: false, none: [] })).toBe(
    '?ids=x%26y&ids=2&on=false',
  );
  expect(toQueryString({ a: null })).toBe('');
});

describe('a request', () => {
  let server: RunningServer;
  let request: ReturnType<typeof createRestClient>;

  beforeEach(async () => {
    server = await start();
    request = createRestClient({
      baseURL: `${server.url}/api`,
      requestTimeoutMs: 5000,
      appHeaders: {},
      getSession: () => 1,
      getAuthToken: () => Promise.resolve('secret'),
      renewToken: () => Promise.resolve(null),
      onAuthError,
    });
  });
  afterEach(() => server.close());
  const onAuthError = vi.fn<() => void>();

  test('that is refused tells the status and the reason, and nothing of what was sent', async () => {
    const failure: unknown = await request({
      method: 'GET',
      url: '/user',
      headers: { 'X-Private': 'secret' },
    }).catch((error: unknown) => error);
    expect(failure).toMatchObject({
      status: 401,
      message: 'Please sign in.',
      error: { code: 'not_signed_in' },
    });
    expect(JSON.stringify({ ...(failure as object) })).not.toContain('secret');
    expect(onAuthError).toHaveBeenCalledOnce();
  });

  test.each([
    ['too slow', { timeoutMs: 30 }, { name: 'NetworkError', message: expect.stringContaining('timed out') }],
    ['given up', { signal: AbortSignal.timeout(30) }, { code: 'ERR_REQUEST_CANCELED' }],
  ])('that is %s fails as such', async (_what, options, failure) => {
    server.moods.away = true;
    await expect(
      request({ method: 'GET', url: '/health', useAuth: false, ...options }),
    ).rejects.toMatchObject(failure);
  });

  test('that carries a file over a slow line goes on for as long as the file moves', async () => {
    vi.mocked(sendWithProgress).mockImplementationOnce(async (_url, { signal }, onProgress) => {
      for (const share of [0.25, 0.5, 0.75, 1]) {
        await new Promise((resolve) => setTimeout(resolve, 100));
        signal?.throwIfAborted();
        onProgress?.(share);
      }
      return new Response('"kept"');
    });
    const file = { method: 'POST', url: '/media-assets', data: new FormData(), timeoutMs: 300 } as const;
    await expect(request(file)).resolves.toEqual({ data: 'kept' });
  });

  test.each([
    ['a sign-in page is no success', '<html>Welcome to the hotel</html>', 200],
    ["a filter's page is no word on the session", '<html>Sport is blocked at school</html>', 403],
  ])('answered by something on the way: %s', async (_what, page, status) => {
    vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(page, { status }));
    await expect(request({ method: 'GET', url: '/user' })).rejects.toMatchObject({ isNetworkError: true });
    vi.restoreAllMocks();
  });
});

test.each<[failure: unknown, message: string]>([
  [{ error: { message: 'Taken', title: 'No' }, message: 'x' }, 'Taken'],
  [{ error: { message: ' ', title: 'No' } }, 'No'],
  [{ error: { errors: { name: ['Too long', ''], age: 'Too young' } } }, 'Too long\nToo young'],
  [{ error: 'broken', message: 'Offline' }, 'Offline'],
  [new Error(''), 'Try again'],
  [null, 'Try again'],
])('of %j people read: %s', (failure, message) => {
  expect(getErrorMessage(failure, 'Try again')).toBe(message);
});

test("the server's words are said in the reader's language", async () => {
  const errors = { password: ["Your password isn't right."], other: ['No Spanish for this.'] };
  await setLanguage('es-MX');
  expect(getErrorMessage({ error: { errors } })).toBe('Tu contraseña no es correcta.\nNo Spanish for this.');
  await setLanguage('en-US');
});
