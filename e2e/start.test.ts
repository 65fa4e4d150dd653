import { expect } from 'vitest';
import { test } from './harness.ts';

test('the app draws its first screen', async ({ app }) => {
  await app.getByText('Corvanta').first().waitFor();
  expect(await app.title()).toBe('Corvanta');
});
