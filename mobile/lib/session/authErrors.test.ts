import { inEnglish, phrase } from '@corvanta/shared/src/localization/phrase';
import { NetworkError } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { crashReporter } from '#/platform/crash-reporter/crashReporter';
import { classifyAuthError, friendlyAuthMessage } from './authErrors';
import { maskPhone, reportAuthFailure } from './authReports';
import { getErrorDetails, getErrorMessage } from './restoreFailure';
import { buildFallbackUserInfoFromClaims } from './userFromClaims';

const OURS = 'Something went wrong on our end. Please try again in a moment.';
const NO_SMS = "SMS isn't working right now. Please use email instead.";
const deep = { errors: { body: [{ detail: 'One or more VALIDATION errors occurred.' }] } };

test.each([
  [{ code: 'ERR_REQUEST_CANCELED', status: 500 }, 'cancelled', 'fallback'],
  [
    new Error('Network request failed: timeout'),
    'timeout',
    'That took too long to respond. Please try again.',
  ],
  [new NetworkError('x'), 'network', "We couldn't reach Corvanta. Check your connection and try again."],
  [{ status: 400, error: { message: 'Bad', ...deep } }, 'server', OURS],
  [{ status: 400, message: 'That code is old.' }, 'invalid-credentials', 'That code is old.'],
  [{ status: 401, message: 'Error at Auth.Check' }, 'invalid-credentials', 'fallback'],
  [{ error: { status: 503, message: ` ${NO_SMS} ` } }, 'server', NO_SMS],
  [{ status: 503, message: 'Busy' }, 'server', OURS],
  [{ status: 429, message: 'Slow down.' }, 'unknown', 'Slow down.'],
  [{ status: 404, message: 'x'.repeat(200) }, 'unknown', 'fallback'],
  ['nonsense', 'unknown', 'fallback'],
])('%o is told kindly', (failure, kind, message) => {
  expect(classifyAuthError(failure).kind).toBe(kind);
  expect(inEnglish(friendlyAuthMessage(failure, phrase('fallback')))).toBe(message);
});

beforeEach(() => void vi.restoreAllMocks());

test('only what nobody expects is reported', () => {
  const report = vi.spyOn(crashReporter, 'captureMessage');
  const breadcrumb = vi.spyOn(crashReporter, 'addBreadcrumb');
  reportAuthFailure('login', { status: 401, message: 'Wrong' });
  expect(report).not.toHaveBeenCalled();
  expect(breadcrumb).toHaveBeenCalledWith(
    expect.objectContaining({ level: 'info', message: 'login failed (invalid-credentials)' }),
  );
  reportAuthFailure('login', { status: 500 }, { identifier: 'ada@example.com', email: 'a@example.com' });
  expect(report).toHaveBeenCalledWith(
    'Auth login failed: Unknown auth error',
    expect.objectContaining({
      level: 'error',
      fingerprint: ['auth', 'login', 'server', '500'],
      tags: { 'auth.stage': 'login', 'auth.kind': 'server', 'auth.status': '500' },
      contexts: {
        auth: expect.objectContaining({
          attemptedIdentifier: 'a••@example.com',
          attemptedEmail: '•@example.com',
        }),
      },
    }),
  );
});

test.each([
  ['1234', '••••'],
  ['202 555 0123', '••••••0123'],
  ['+12025550123', '+12•••••0123'],
  ['12345', '•2345'],
])('%s is masked', (phone, masked) => expect(maskPhone(phone)).toBe(masked));

test('a user is built from the claims of either style', () => {
  const identity = 'http://schemas.xmlsoap.org/ws/2005/05/identity/claims';
  expect(
    buildFallbackUserInfoFromClaims(
      {
        [`${identity}/nameidentifier`]: 'u1',
        role: 'Admin',
        'https://x.example/ws/claims/creatorprofileid': ' p1 ',
      },
      { measurementSystemFallback: 'imperial', creatorProfileIdFallback: 'old' },
    ),
  ).toEqual({
    userId: 'u1',
    creatorProfileId: 'p1',
    roles: ['Admin'],
    measurementSystem: 'imperial',
    emailConfirmed: true,
    onboardingStatus: 'Completed',
  });
  expect(buildFallbackUserInfoFromClaims({ sub: 'u1', roles: ['A', 1] })?.roles).toEqual(['A']);
  expect(buildFallbackUserInfoFromClaims({ sub: ' ' })).toBeNull();
});

test.each([
  [new Error('Lost', { cause: new Error('DNS') }), 'Lost', 'Lost\nCause: DNS'],
  [{ error: { message: ' ' }, message: 'Busy' }, 'Busy', expect.stringContaining('\n  "message": "Busy"')],
  [' ', 'Unknown connection error', ' '],
  [undefined, 'Unknown connection error', undefined],
])('a failed restore is described: %o', (failure, message, details) => {
  expect(getErrorMessage(failure)).toBe(message);
  expect(getErrorDetails(failure)).toEqual(details);
});
