/*
 * Runs one sample query against the local exercise table and shows its duration with up to five
 * hits. A press picks the query, search() does the timed lookup and then fetches the stored search
 * names, and the finished probe replaces the last one in a single state update.
 */
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { readSearchNames } from '#/db/exercises/localExercises';
import { queryLocalExercises } from '#/db/exercises/queryLocalExercises';
import { DebugButton } from '#/features/debug/kit/DebugButton';
import { StatRow } from '#/features/debug/kit/StatRow';

const QUERIES = ['bench', 'squat', 'lat pulldown', 'rdl'] as const;

interface Probe {
  query: string;
  results: { exerciseCode: string; exerciseName: string; searchNames: string }[];
  elapsedMs: number;
}

/** Searches the device's exercises for one of some words, and tells how long that took. */
export function SearchProbe() {
  const [probe, setProbe] = useState<Probe | null>(null);
  const [isBusy, setBusy] = useState(false);
  // The busy flag is cleared after the try block, so the button recovers from a failed search too.
  const run = async () => {
    setBusy(true);
    try {
      // Math.random() stays below 1, so the index runs from 0 to 3: 0.6 gives 2, “lat pulldown”.
      // The fallback only satisfies the type of an indexed read.
      setProbe(await search(QUERIES[Math.floor(Math.random() * QUERIES.length)] ?? QUERIES[0]));
    } catch {
      // The last result stays.
    }
    setBusy(false);
  };
  return (
    <View style={styles.probe}>
      <DebugButton label="Probe the search" icon="search" loading={isBusy} onPress={run} />
      {probe && (
        <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
          <StatRow label={`“${probe.query}”`} value={`${probe.elapsedMs.toFixed(1)} ms`} />
          {probe.results.map(({ exerciseCode, exerciseName, searchNames }) => (
            <StatRow key={exerciseCode} label={exerciseName} hint={`${exerciseCode} · ${searchNames}`} />
          ))}
        </MenuSection>
      )}
    </View>
  );
}

async function search(query: string): Promise<Probe> {
  const startedAt = performance.now();
  const { items } = await queryLocalExercises({ nameSearch: query, pageIndex: 1, pageSize: 5 });
  // Taken before the names are read, so the figure covers the query alone.
  const elapsedMs = performance.now() - startedAt;
  // Names are keyed by normalized code, so the lookup below must normalize as well. Codes that
  // normalize to nothing are dropped, and with none left the second read is skipped.
  const codes = items.map(({ exerciseCode }) => normalizeCode(exerciseCode)).filter(Boolean);
  const names = codes.length > 0 ? await readSearchNames(codes) : new Map<string, string>();
  const results = items.map(({ exerciseCode, exerciseName }) => ({
    exerciseCode,
    exerciseName,
    searchNames: names.get(normalizeCode(exerciseCode)) ?? '',
  }));
  return { query, results, elapsedMs };
}

const styles = StyleSheet.create({ probe: { gap: spacing.md } });
