import { reporter } from '#/lib/reporting/reporter';

const MOST_REMEMBERED = 50;
const reported = new Set<string>();

/** Reports each distinct failure once. The context names what was read, and never holds what it said. */
export function reportHealthSyncFailure(
  stage: string,
  failure: unknown,
  context: Readonly<Record<string, unknown>> = {},
) {
  const error =
    failure instanceof Error
      ? failure
      : new Error(typeof failure === 'string' ? failure : 'Unknown health sync error');
  const metric = typeof context.metric === 'string' ? context.metric : 'none';
  const key = [stage, metric, error.name, error.message].join(':');
  if (reported.has(key)) return;
  if (reported.size < MOST_REMEMBERED) reported.add(key);
  reporter.captureException(error, {
    level: 'error',
    tags: {
      'health_sync.stage': stage,
      'health_sync.platform': 'android',
      ...(metric !== 'none' && { 'health_sync.metric': metric }),
    },
    contexts: { health_sync: { ...context, stage, platform: 'android' } },
    fingerprint: ['health-sync', 'android', stage, metric],
  });
}
