import type { FoodEngine } from './FoodEngine.ts';
import type { DescribeLine, DescribeReading, LookupRequest, ResolvedLookups } from './types.ts';

export interface PendingRequest {
  /** Under which its result is kept. */
  key: string;
  request: LookupRequest;
}

/** The look-ups that a reading still needs, each once. */
export function findPendingRequests(
  reading: DescribeReading,
  lines: readonly DescribeLine[],
  resolved: ResolvedLookups,
  engine: FoodEngine,
): PendingRequest[] {
  const pending = new Map<string, LookupRequest>();
  for (const line of reading.lines) {
    const text = lines.find(({ id }) => id === line.id)?.text ?? line.text;
    for (const itemKey of line.itemKeys) {
      const spec = reading.session.items.find(({ key }) => key === itemKey);
      const request = spec && !reading.sources[itemKey] ? engine.requestFor(spec, text) : undefined;
      if (!request) continue;
      const key = engine.requestKey(request);
      if (!resolved.has(key)) pending.set(key, request);
    }
  }
  return [...pending].map(([key, request]) => ({ key, request }));
}

/** The line that an item belongs to: the one that told of it, else one that changed it. */
export function lineOfItem({ lines }: DescribeReading, itemKey: string): string | undefined {
  const holds = (keys: readonly string[]) =>
    keys.some((key) => itemKey === key || itemKey.startsWith(`${key}.`));
  return (lines.find(({ itemKeys }) => holds(itemKeys)) ?? lines.find(({ editedKeys }) => holds(editedKeys)))
    ?.id;
}
