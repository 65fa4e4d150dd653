import { beforeEach, expect, test, vi } from 'vitest';
import { createFileQueue } from './fileQueue';

beforeEach(() => {
  vi.useFakeTimers();
  return () => void vi.useRealTimers();
});

/** A file that arrives when `end` is called. */
function createFile(begun: string[], name: string) {
  const { promise, resolve, reject } = Promise.withResolvers<string>();
  const fetchFile = () => {
    begun.push(name);
    return promise;
  };
  return { fetchFile, end: () => resolve(name), fail: () => reject(new Error('offline')) };
}
const settle = () => vi.advanceTimersByTimeAsync(0);

test('one file follows the other, and none begins while somebody waits for something else', async () => {
  const begun: string[] = [];
  const queue = createFileQueue();
  const [first, second] = [createFile(begun, 'first'), createFile(begun, 'second')];
  void queue.inTurn('code', first.fetchFile);
  void queue.inTurn('code', second.fetchFile);
  await settle();
  expect(begun).toEqual(['first']);

  const screen = createFile(begun, 'screen');
  queue.letPass(screen.fetchFile());
  first.end();
  await settle();
  expect(begun).toEqual(['first', 'screen']);
  screen.end();
  await settle();
  expect(begun).toEqual(['first', 'screen', 'second']);
});

test('code comes before pictures that were asked for earlier', async () => {
  const begun: string[] = [];
  const queue = createFileQueue();
  const files = ['first', 'picture', 'screen'].map((name) => createFile(begun, name));
  files.forEach(({ fetchFile }, index) => void queue.inTurn(index === 1 ? 'media' : 'code', fetchFile));
  for (const { end } of files) end();
  await settle();
  expect(begun).toEqual(['first', 'screen', 'picture']);
});

test('a file that fails comes again behind the others', async () => {
  const begun: string[] = [];
  const queue = createFileQueue();
  const [lost, next] = [createFile(begun, 'lost'), createFile(begun, 'next')];
  const fetchLost = vi.fn<() => Promise<string>>(lost.fetchFile).mockRejectedValueOnce(new Error('offline'));
  const fetched = queue.keepTrying('code', fetchLost);
  void queue.inTurn('code', next.fetchFile);
  await settle();
  expect(begun).toEqual(['next']);
  next.end();
  lost.end();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(await fetched).toBe('lost');
});

test('neither a screen nor a file that never arrives holds up the others for good', async () => {
  const begun: string[] = [];
  const queue = createFileQueue();
  queue.letPass(createFile(begun, 'screen').fetchFile());
  void queue.inTurn('code', createFile(begun, 'stuck').fetchFile);
  void queue.inTurn('code', createFile(begun, 'next').fetchFile);
  await settle();
  expect(begun).toEqual(['screen']);
  await vi.advanceTimersByTimeAsync(2 * 60_000);
  expect(begun).toEqual(['screen', 'stuck', 'next']);
});
