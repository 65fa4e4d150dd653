import { expect, test, vi } from 'vitest';

test('ids have their version, sort by the time they were made and end in the counter', async () => {
  vi.resetModules();
  const { createUuidV4, createUuidV7 } = await import('./recordIds');
  const shape = (version: number) =>
    new RegExp(`^[\\da-f]{8}-[\\da-f]{4}-${version}[\\da-f]{3}-[89ab][\\da-f]{3}-[\\da-f]{12}$`);
  const local = createUuidV4();
  expect(local).toMatch(shape(4));
  expect(local.endsWith('0005')).toBe(true);

  vi.useFakeTimers({ now: 1_700_000_000_000 });
  const early = createUuidV7();
  vi.advanceTimersByTime(1);
  const late = createUuidV7();
  vi.useRealTimers();
  expect(early).toMatch(shape(7));
  expect(early.endsWith('0008')).toBe(true);
  expect(early < late).toBe(true);
  expect(parseInt(early.slice(0, 13).replace('-', ''), 16)).toBe(1_700_000_000_000);
});
