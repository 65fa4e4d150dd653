import { type ApiRequest, NetworkError, setClient } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { checkResetLink, checkTypedCode } from './resetCode';

/** Stands in for the server, whose answers to these checks are a single field. */
let answer: () => unknown;
let asked: ApiRequest[];

beforeEach(() => {
  asked = [];
  setClient(async (request) => {
    asked.push(request);
    return { data: answer() };
  });
});

const both = { email: 'runa@example.com', phone: '+14155550134' };

test.each([
  [{ email: both.email }, '12345'],
  [{}, '123456'],
])('nothing is asked for %o and "%s"', async (contact, typed) => {
  expect(await checkTypedCode(contact, typed)).toBeNull();
  expect(asked).toEqual([]);
});

test('a typed code is checked without its blanks, by phone when both contacts are known', async () => {
  answer = () => ({ data: { valid: true } });
  expect(await checkTypedCode(both, ' 123456 ')).toEqual({ isGood: true, code: '123456' });
  expect(asked).toMatchObject([
    {
      url: '/auth/validate-phone-otp',
      useAuth: false,
      data: { phone: both.phone, token: '123456', type: 'recovery' },
    },
  ]);
});

test('only the value true is a yes, and each refusal names where to look', async () => {
  answer = () => ({ data: { valid: 'true' } });
  expect(await checkTypedCode(both, '123456')).toMatchObject({
    message: { source: expect.stringContaining('your texts') },
  });
  expect(await checkTypedCode({ email: both.email }, '123456')).toMatchObject({
    message: { source: expect.stringContaining('your email') },
  });
  answer = () => ({ data: {} });
  expect(await checkResetLink(both.email, 'token')).toMatchObject({
    message: { source: expect.stringContaining('already been used') },
  });
});

test('a server that is away is no refusal', async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  answer = () => {
    throw new NetworkError('away');
  };
  const away = { isGood: false, message: { source: expect.stringContaining("couldn't reach Corvanta") } };
  expect(await checkResetLink(both.email, 'token')).toEqual(away);
  expect(await checkTypedCode(both, '123456')).toEqual(away);
});
