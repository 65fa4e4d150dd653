import type { WearableSource } from './WearableHealth.ts';

/** How a source wants to be named. */
export const creditFor = (source: WearableSource | null | undefined): string | null =>
  source?.attribution?.trim() || null;

export const distinctCredits = (sources: readonly (WearableSource | null | undefined)[]): string[] => [
  ...new Set(sources.flatMap((source) => creditFor(source) ?? [])),
];

/** One credit above all figures is enough while they have one source. Otherwise each needs its own. */
export function planCredits(sources: readonly (WearableSource | null | undefined)[]) {
  const known = sources.filter((source) => source !== null && source !== undefined);
  const credits = distinctCredits(known);
  const providers = new Set(known.flatMap(({ provider }) => provider?.trim() || []));
  const isPartlyCredited = credits.length === 1 && known.some((source) => !creditFor(source));
  return {
    header: credits.join(', ') || null,
    perMetric: providers.size > 1 || credits.length > 1 || isPartlyCredited,
  };
}
