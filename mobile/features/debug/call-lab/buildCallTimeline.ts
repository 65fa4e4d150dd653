/*
 * Turns a script's turns into a flat list of timed events, which createLabCall gives one timer
 * each. A single running time, at, moves forward between the steps, so the list is in order of
 * time, and events pushed without a step between them share a moment.
 */
import type { CallScript, LabLog } from './CallScript';

export type CallEvent = { at: number } & (
  | { type: 'status'; status: 'connecting' | 'listening' | 'hearing' | 'thinking' }
  | { type: 'caption'; text: string; kind: 'user' | 'assistant' | 'error'; settled: boolean }
  | { type: 'receipt'; log: LabLog }
);

/** In milliseconds. */
const GAPS = {
  answer: 1400,
  firstListen: 1500,
  turn: 1600,
  hearing: 250,
  settle: 350,
  think: 900,
  receipt: 700,
  reply: 300,
};

/** What happens in a call, and when after its start. It ends when the person hangs up. */
export function buildCallTimeline({ turns }: Pick<CallScript, 'turns'>): CallEvent[] {
  const events: CallEvent[] = [{ at: 0, type: 'status', status: 'connecting' }];
  let at = GAPS.answer;
  events.push({ at, type: 'status', status: 'listening' });
  at += GAPS.firstListen;
  for (const [turn, { you, ziv, logs = [], trouble }] of turns.entries()) {
    if (turn > 0) at += GAPS.turn;
    events.push({ at, type: 'status', status: 'hearing' });
    at += GAPS.hearing;
    for (const { text, word } of growing(you)) {
      events.push({ at, type: 'caption', text, kind: 'user', settled: false });
      // Longer words hold longer: "Hello" takes 95 + 30 × 5 = 245 ms.
      at += 95 + 30 * word.length;
    }
    at += GAPS.settle;
    events.push({ at, type: 'caption', text: you, kind: 'user', settled: true });
    events.push({ at, type: 'status', status: 'thinking' });
    at += GAPS.think;
    for (const log of logs) {
      events.push({ at, type: 'receipt', log });
      at += GAPS.receipt;
    }
    // CallEvent has no status for speaking, so the reply runs under "listening".
    events.push({ at, type: 'status', status: 'listening' });
    at += GAPS.reply;
    // A failure appears whole and at once, and the word by word reply is skipped.
    if (trouble) {
      events.push({ at, type: 'caption', text: ziv, kind: 'error', settled: true });
      continue;
    }
    for (const { text, word, isLast } of growing(ziv)) {
      events.push({ at, type: 'caption', text, kind: 'assistant', settled: isLast });
      // The last word adds no time, so the next turn starts 1600 ms after it appears.
      if (!isLast) at += 60 + 22 * word.length;
    }
  }
  return events;
}

/** A sentence as it is heard, word by word. */
const growing = (sentence: string) =>
  sentence.split(' ').map((word, place, words) => ({
    word,
    text: words.slice(0, place + 1).join(' '),
    isLast: place === words.length - 1,
  }));
