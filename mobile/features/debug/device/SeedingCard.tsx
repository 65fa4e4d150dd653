/*
 * Lays out the seeding state from two sources that can disagree. The phase hook tells what the
 * seeding is doing now, while the record passed in as a prop tells what an earlier seeding left
 * behind; session and sync states come from their own hooks. Wording is left to the helpers and
 * tables of syncTexts, so a missing value looks the same in each row.
 */
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { useSyncState } from '#/db/sync/useSyncState';
import { Figure } from './Figure';
import { EXERCISE_CACHE_PLATFORM } from '#/features/training/exercise-cache/exerciseCacheConstants';
import type { ExerciseCacheSeedVersionInfo } from '#/features/training/exercise-cache/seedRecord';
import { useExerciseCacheStatus } from '#/features/training/exercise-cache/useExerciseCacheStatus';
import { useAuth } from '#/lib/session/useAuth';
import { platformName } from '#/platform/app-info/appInfo';
import { NONE, PHASES, RESTORE_MODES, saySeeding, saySync, sayTime } from './syncTexts';

/** How the device got its exercises, and how its session began. */
export function SeedingCard({ seeded }: { seeded: ExerciseCacheSeedVersionInfo | null }) {
  const { phase } = useExerciseCacheStatus();
  const { authRestoreMode } = useAuth();
  const sync = useSyncState();
  // Puts a “v” before a version: 3 becomes “v3”. The test is for truthiness, so 0 and an empty
  // string show the dash just as null does.
  const version = (found: string | number | null | undefined) => (found ? `v${found}` : NONE);
  // The “Saving” row exists only during the upserting phase, the one branch here that reads a
  // count. A result is likewise read only from a complete phase, so “Last result” falls back to
  // the dash while a new run is under way, although “Last successful” still shows the stored time.
  return (
    <MenuSection margin="mx-0" dividerInset={spacing.lg}>
      <Figure label="Phase" value={PHASES[phase.kind]} />
      {phase.kind === 'upserting' && (
        <Figure label="Saving" value={`${phase.exercises.toLocaleString()} exercises`} />
      )}
      <Figure label="Last result" value={saySeeding(phase.kind === 'complete' ? phase.result : null)} />
      <Figure label="Last successful" value={sayTime(seeded?.bootstrappedAt)} />
      <Figure
        label="Synced seed cache version"
        value={seeded?.cacheVersion ?? NONE}
        hint="Stored from health.exerciseCache.cacheVersion after a successful seed"
      />
      <Figure
        label="Synced seed schema"
        value={version(seeded?.schemaVersion)}
        hint="Payload schema version the local exercise rows were seeded from"
      />
      <Figure
        label="Preferred schema"
        value={version(seeded?.preferredSchemaVersion)}
        hint="Latest exercise cache schema this client prefers"
      />
      <Figure mono label="Seed marker" value={seeded?.markerKey ?? NONE} />
      <Figure label="Platform" value={EXERCISE_CACHE_PLATFORM} />
      <Figure label="Runtime platform" value={platformName} />
      <Figure
        label="Auth restore mode"
        value={RESTORE_MODES[authRestoreMode]}
        hint="How this session entered the authenticated shell"
      />
      <Figure label="Last sync" value={saySync(sync)} />
    </MenuSection>
  );
}
