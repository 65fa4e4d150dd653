/*
 * Lists the figures of the local database in one card, each with a label and mostly a hint on what
 * it means. It reads nothing itself: the figures come in complete as a prop, and sayCount and
 * sayTime turn them into text. The rows run from the exercise catalogue through the marks of the
 * last pull to workouts, programs and progress.
 */
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import type { DeviceFigures } from '#/db/readDeviceFigures';
import { Figure } from './Figure';
import { NONE, sayCount, sayTime } from './syncTexts';

/** How much the device's tables hold, and what still waits to be sent. */
export function DatabaseCard({ figures }: { figures: DeviceFigures }) {
  // Only the groups that are read more than once are taken out here; the schema version and the
  // exercise user data are read from figures directly.
  const { exercises, workouts, programs, progress, lastPull } = figures;
  // The order has to match the hint "create / update / delete" on the row, because the three
  // numbers are joined with slashes and carry no labels: 2, 0 and 1 mean two to create, none to
  // update and one to delete. Pending progress isn't among them and has a row of its own.
  const pending = [workouts.pendingCreate, workouts.pendingUpdate, workouts.pendingDelete];
  // The two lastPull values are compared with null, so a 0 counts as a value: version 0 reads v0,
  // and only null reads as NONE. The status rows are as many as the list has, none if it is empty.
  // The status is also the React key, so each may occur only once there, and an empty one is
  // labelled NONE.
  return (
    <MenuSection margin="mx-0" dividerInset={spacing.lg}>
      <Figure label="Total rows" value={sayCount(exercises.total)} />
      <Figure
        label="Published catalog"
        value={sayCount(exercises.published)}
        hint="publishedStatus = 'PUBLISHED'"
      />
      <Figure
        label="With owner userId"
        value={sayCount(exercises.owned)}
        hint="Creator attribution (not necessarily current user)"
      />
      {exercises.statuses.map(({ status, count }) => (
        <Figure key={status} label={`Status: ${status || NONE}`} value={sayCount(count)} />
      ))}
      <Figure
        label="Schema version"
        value={`v${figures.schemaVersion}`}
        hint="Exercises + offline workout/program tables + local-only program edit protection"
      />
      <Figure
        label="lastPulledAt"
        value={lastPull.at === null ? `${NONE} (never synced)` : sayTime(lastPull.at)}
        hint="Record layer delta-sync watermark"
      />
      <Figure
        label="lastPulledSchemaVersion"
        value={lastPull.version === null ? NONE : `v${lastPull.version}`}
        hint="Record layer migration-sync watermark"
      />
      <Figure
        label="Local workouts"
        value={sayCount(workouts.total)}
        hint="Templates + logs cached for offline use"
      />
      <Figure
        label="Active local logs"
        value={sayCount(workouts.activeLogs)}
        hint="Open workout logs with no end time (includes unstarted drafts + in-progress timers)"
      />
      <Figure
        label="Pending workout writes"
        value={pending.map(sayCount).join(' / ')}
        hint="pending create / update / delete rows queued for /sync"
      />
      <Figure
        label="Local programs"
        value={sayCount(programs.total)}
        hint={`owned=${sayCount(programs.owned)} · referenced=${sayCount(programs.referenced)} · local-only edits=${sayCount(programs.localOnly)}`}
      />
      <Figure
        label="Program edit behavior"
        value="Local-only"
        hint="Offline program edits stay on this device and are protected from server pull overwrite"
      />
      <Figure label="Program progress rows" value={sayCount(progress.total)} />
      <Figure
        label="Pending progress writes"
        value={sayCount(progress.pending)}
        hint="Dirty user_program_progress rows waiting for /sync"
      />
      <Figure
        label="Exercise user data rows"
        value={sayCount(figures.exerciseUserData)}
        hint="Per-exercise PB/history baseline for offline PR feedback"
      />
    </MenuSection>
  );
}
