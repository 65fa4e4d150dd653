import { expect, it, test } from 'vitest';
import { type CallInput, compactLine, followCall, startCall, zivLine } from './callLines';
import { NEW_TALLY, tallyResult } from './logTally';

const input = (more: Partial<CallInput>): CallInput => ({
  status: 'listening',
  caption: null,
  captionKind: null,
  receipt: null,
  ...more,
});

test('a call says hello, hears somebody, answers, and listens again', () => {
  const calling = startCall(input({ status: 'connecting' }));
  const greeting = followCall(calling, input({}));
  expect(greeting.greeting).toBe(true);
  expect(followCall(greeting, input({}))).toBe(greeting);

  const heard = followCall(greeting, input({ status: 'hearing', caption: 'two eggs', captionKind: 'user' }));
  expect(heard).toMatchObject({ lines: { heard: 'two eggs', said: null }, greeting: false });
  const asked = { caption: 'What size?', captionKind: 'assistant' } as const;
  const said = followCall(heard, input(asked));
  expect(said.lines).toEqual({ heard: 'two eggs', said: { text: 'What size?', tone: 'reply' } });
  expect(followCall(said, input({ status: 'hearing', ...asked })).lines).toEqual({ heard: null, said: null });
});

test('only a receipt that is new gets an answer, until the person goes on', () => {
  const old = { id: 1, kind: 'set' } as const;
  const call = startCall(input({ receipt: old }));
  expect(call.reaction).toBeNull();
  const receipt = { id: 2, kind: 'food' } as const;
  const reacting = followCall(call, input({ status: 'hearing', receipt }));
  expect(reacting.reaction).toEqual({ moment: 'food', key: 2 });
  const calm = followCall(reacting, input({ receipt }));
  const talkedOn = followCall(calm, input({ status: 'hearing', receipt }));
  expect(talkedOn).toMatchObject({ reaction: null, pastReceiptId: 2 });
  expect(followCall(talkedOn, input({ receipt })).pastReceiptId).toBeNull(); // it was a noise
  const heard = { receipt, caption: 'two eggs', captionKind: 'user' } as const;
  const told = followCall(talkedOn, input({ status: 'hearing', ...heard }));
  expect(followCall(told, input(heard)).pastReceiptId).toBe(2);
  // What is answered to somebody who wasn't seen speaking is newer than the receipt, too.
  const answer = { receipt, caption: 'Call your emergency number', captionKind: 'assistant' } as const;
  expect(followCall(calm, input(answer)).pastReceiptId).toBe(2);
});

it('shows the error of a call that failed, and the end of any other', () => {
  const error = { text: 'Offline', tone: 'error' } as const;
  expect(zivLine('closed', error, false, null)).toEqual({ kind: 'said', ...error });
  expect(zivLine('closed', { text: 'Bye', tone: 'reply' }, false, null)).toEqual({ kind: 'ended' });
  const line = zivLine('listening', null, false, null);
  expect(compactLine('listening', null, false, line)).toEqual({ kind: 'idle' });
  expect(compactLine('listening', 'two eggs', true, line)).toEqual({ kind: 'receipt' });
});

it('counts what was logged, and takes back only that', () => {
  const results = [
    { ok: true, receipt: 'set', landed: true },
    { ok: true, receipt: 'edit' },
    { ok: false },
    { ok: true, receipt: 'undo' },
    { ok: true, receipt: 'undo' },
  ] as const;
  const depths = [1, 2, 2, 1, 0];
  let tally = NEW_TALLY;
  const counts = results.map((result, at) => {
    tally = tallyResult(tally, result, depths[at] ?? 0).tally;
    return tally.count;
  });
  expect(counts).toEqual([1, 1, 1, 1, 0]);
  // Entries of an earlier call are in the journal already.
  expect(tallyResult(NEW_TALLY, { ok: true, receipt: 'water' }, 3).tally.counted).toEqual([
    false,
    false,
    true,
  ]);
});
