import { NetworkError } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { ApiError } from '#/lib/client/ApiError';
import { localReports } from '#/platform/crash-reporter/localReporter';
import { announceNetwork } from '#/platform/network/network.node';
import { reportUnexpected } from './reportUnexpected';

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue();
  localReports.length = 0;
});

test.each([
  ['no answer', new NetworkError('Late'), 0],
  ['a refusal of the server', new ApiError(404, {}), 0],
  ['a refusal of the person', new DOMException('No', 'NotAllowedError'), 0],
  ['a refusal of the phone', Object.assign(new Error('No'), { code: 'ERR_NO_PERMISSION' }), 0],
  ['a full disk', new Error('database or disk is full'), 0],
  ['a mistake', new TypeError("Cannot read properties of undefined (reading 'id')"), 1],
  ['a failure without a kind', new Error('There is no such table.'), 1],
])('%s is reported or not', (_what, failure, count) => {
  expect(reportUnexpected(failure)).toBeUndefined();
  expect(localReports).toHaveLength(count);
});

test('without a network, a failed download counts as that', () => {
  announceNetwork({ isConnected: false });
  reportUnexpected(new TypeError('Failed to fetch'));
  announceNetwork({ isConnected: true });
  expect(localReports).toEqual([]);
});
