import { reporter } from '#/lib/reporting/reporter';
import type { ReportLevel } from '#/platform/crash-reporter/crashReport';

interface PayloadSize {
  table: string;
  id: string;
  storedChars: number;
  title: string | null;
}

/** Reports a record whose text is too long to be stored. */
export const capturePayloadSizeEvent = (event: string, level: ReportLevel, size: PayloadSize) =>
  reporter.captureMessage(`Local payload: ${event} (${size.table}:${size.id})`, {
    level,
    tags: { 'database.event': event, 'database.table': size.table },
    contexts: { 'database.payload': { ...size } },
    fingerprint: ['local-payload', event, size.table],
  });
