import type { StopReason } from './VoiceSession';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const REPORT_EVERY_S = 30;

export interface MintedCredential {
  voiceSessionId: string;
  clientSecret: string;
  model: string;
}

export interface UsageReport {
  secondsUsed: number;
  toolCallCount: number;
  ended: boolean;
  endReason?: 'user' | 'error';
}

type Report = (voiceSessionId: string, report: UsageReport) => Promise<unknown>;

/** Counts how long a credential is in use, and tells the server. Nobody waits for that. */
export function createUsageMeter(report: Report, now: () => number) {
  let credential: MintedCredential | null = null;
  let usedMs = 0;
  let runningSince: number | null = null;
  let reportedS = 0;
  let toolCallCount = 0;
  let ticker: ReturnType<typeof setInterval> | undefined;

  const secondsUsed = () => Math.floor((usedMs + (runningSince === null ? 0 : now() - runningSince)) / 1000);
  const send = (end: Pick<UsageReport, 'ended' | 'endReason'>) => {
    if (!credential) return;
    reportedS = secondsUsed();
    report(credential.voiceSessionId, { secondsUsed: reportedS, toolCallCount, ...end }).catch(
      reportUnexpected,
    );
  };
  const meter = {
    /** A new credential ends the one before. */
    adopt(next: MintedCredential) {
      meter.end('error');
      credential = next;
      usedMs = 0;
      reportedS = 0;
      toolCallCount = 0;
    },
    countToolCall: () => void (toolCallCount += 1),
    run() {
      runningSince ??= now();
      ticker ??= setInterval(() => {
        if (secondsUsed() - reportedS >= REPORT_EVERY_S) send({ ended: false });
      }, 1000);
    },
    pause() {
      clearInterval(ticker);
      ticker = undefined;
      if (runningSince !== null) usedMs += now() - runningSince;
      runningSince = null;
    },
    end(reason: StopReason) {
      meter.pause();
      send({ ended: true, endReason: reason === 'error' || reason === 'permission' ? 'error' : 'user' });
      credential = null;
    },
  };
  return meter;
}
