import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ledgerRows, liveModeFor, splitEntry } from './ledger/ledgerRows';
import { createVoiceDemo, RECEIPT_HOLD_MS } from './stage/createVoiceDemo';
import { splitReceipt } from './stage/lines';
import { voiceDemoSteps } from './stage/voiceDemoSteps';
import { IDLE_VOICE_DEMO_STATE, type VoiceDemoReceipt } from './stage/VoiceDemoState';
import { levelAt } from './stage/voiceLevels';
import {
  hideReceipt,
  landReceipt,
  NEW_SESSION,
  startSession,
  tickRest,
  undoReceipt,
} from './stage/voiceSession';
import { stringPath } from './strung/stringPath';
import { lineZone } from './tab-bar/lineZone';
import { tracePath } from './tab-bar/tracePath';

const SET = { kind: 'set', text: 'Bench press · 80 kg × 8', undoable: true } as const;
const REST = { kind: 'timer', text: 'Rest · 1:30', undoable: true } as const;

const ears = { hear: vi.fn<(level: number) => void>(), silence: vi.fn<() => void>() };

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('an undo gives back the count and the rest, and is no entry itself', () => {
  const logged = landReceipt(startSession(NEW_SESSION), SET);
  expect(logged.state).toMatchObject({ logged: 1, receipt: { id: 1 } });
  const undone = undoReceipt(logged);
  expect(undone.state).toMatchObject({ logged: 0, receipt: { kind: 'undo', undoable: false } });
  expect(undone.history).toEqual([]);
  expect(undoReceipt(undone)).toBe(undone);

  const resting = landReceipt(undone, REST);
  expect(resting.state.restSecondsRemaining).toBe(90);
  expect(undoReceipt(resting).state.restSecondsRemaining).toBeNull();
});

test('a rest that has run out disappears', () => {
  let session = landReceipt(startSession(NEW_SESSION), REST);
  for (let second = 0; second < 89; second++) session = tickRest(session);
  expect(session.state.restSecondsRemaining).toBe(1);
  session = tickRest(session);
  expect(session.state.restSecondsRemaining).toBeNull();
  expect(tickRest(session)).toBe(session);
});

test('the end of a receipt’s time leaves a newer one on show', () => {
  const both = landReceipt(landReceipt(startSession(NEW_SESSION), SET), REST);
  expect(hideReceipt(both, 1).state.receipt?.id).toBe(2);
  expect(hideReceipt(both, 2).state.receipt).toBeNull();
});

test('nothing of an earlier session lands in the next one, or after the end', () => {
  const demo = createVoiceDemo('workout', ears);
  const set = voiceDemoSteps('workout').find(
    ({ change }) => typeof change === 'object' && 'receipt' in change,
  );
  const at = set?.at ?? 0;
  demo.start();
  vi.advanceTimersByTime(at - 10);
  demo.start();
  vi.advanceTimersByTime(at - 10);
  expect(demo.session.getSnapshot().history).toEqual([]);
  vi.advanceTimersByTime(20);
  expect(demo.session.getSnapshot().history).toHaveLength(1);
  vi.advanceTimersByTime(RECEIPT_HOLD_MS);
  expect(demo.session.getSnapshot().state.receipt).toBeNull();

  demo.stop();
  expect(vi.getTimerCount()).toBe(0);
  expect(demo.session.getSnapshot().state).toEqual(IDLE_VOICE_DEMO_STATE);
  expect(ears.silence).toHaveBeenCalled();
});

test.each(['today', 'workout', 'food'] as const)(
  'the session of %s has all that a design must show',
  (scene) => {
    const demo = createVoiceDemo(scene, ears);
    const seen = new Set<string>();
    demo.session.subscribe(() => {
      const { status, hint, receipt, captionKind } = demo.session.getSnapshot().state;
      seen.add(status).add(captionKind);
      if (hint) seen.add('hint');
      if (receipt) seen.add(receipt.undoable ? 'undoable' : 'final').add(receipt.kind);
    });
    demo.start();
    vi.advanceTimersByTime(90_000);
    const expected = [
      'connecting',
      'hearing',
      'thinking',
      'error',
      'assistant',
      'hint',
      'undoable',
      'final',
      'undo',
    ];
    expect([...seen]).toEqual(expect.arrayContaining(expected));
    demo.stop();
  },
);

test('receipts are cut at their first separator', () => {
  expect(splitReceipt('Rest · a · b')).toEqual({ label: 'Rest', value: 'a · b' });
  expect(splitReceipt('Done')).toEqual({ label: undefined, value: 'Done' });
  expect(splitEntry('Stretching · done')).toEqual({ title: 'Stretching', value: 'Done' });
  expect(splitEntry(' · done')).toEqual({ title: ' · done' });
});

test('the log shows the three newest entries, and those that leave until they have left', () => {
  const entries = [1, 2, 3, 4, 5].map((id): VoiceDemoReceipt => ({ ...SET, id }));
  const ids = (...args: Parameters<typeof ledgerRows>) => ledgerRows(...args).map(({ id }) => id);
  expect(ids(entries, new Set(), [])).toEqual([5, 4, 3]);
  expect(ids(entries, new Set([4]), entries.slice(3, 4))).toEqual([5, 4, 3]);
  expect(ids(entries, new Set([4]), [])).toEqual([5, 3, 2]);
  expect(ids(entries.slice(0, 4), new Set(), entries.slice(4))).toEqual([5, 4, 3]);
});

test('words that are heard come before everything else on a line', () => {
  const state = { ...IDLE_VOICE_DEMO_STATE, active: true, hint: 'Say', receipt: { ...SET, id: 1 } };
  const heard = { ...state, caption: 'Eighty' };
  const answered = { ...heard, captionKind: 'assistant' } as const;
  expect([heard, answered, state].map(lineZone)).toEqual(['user', 'receipt', 'receipt']);
  expect([heard, answered, state].map((each) => liveModeFor(each, false))).toEqual(['user', 'reply', 'hint']);
  expect(liveModeFor(answered, true)).toBe('undo');
  expect(liveModeFor({ ...heard, status: 'error' }, true)).toBe('error');
});

const heightsOf = (path: string) => [...path.matchAll(/ (-?[\d.]+)/g)].map(([, y]) => Number(y));

test('the traces stay on their canvas, and rest where they are fixed', () => {
  const loud = Array.from({ length: 12 }, () => 1);
  expect(levelAt([1, 0.5, 0], 0.25)).toBe(0.75);
  for (let ms = 0; ms < 3000; ms += 130) {
    const trace = heightsOf(tracePath(200, 18, ms, loud, 1, 1));
    expect(Math.min(...trace)).toBeGreaterThanOrEqual(1.5);
    expect(Math.max(...trace)).toBeLessThanOrEqual(16.5);
    const string = heightsOf(
      stringPath({ x: 0, y: 0 }, 120, 1, ms / 1000, loud, { live: 1, thinking: 1, error: 1 }),
    );
    expect(Math.max(...string.map(Math.abs))).toBeLessThanOrEqual(13);
    expect(Math.abs(string.at(-1) ?? 1)).toBe(0);
  }
  expect(tracePath(0, 18, 0, loud, 1, 1)).toBe('');
});
