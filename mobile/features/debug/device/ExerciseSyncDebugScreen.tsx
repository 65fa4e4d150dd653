/*
 * Shows what the local database holds and offers to sync it, seed it or wipe it. Each action goes
 * through run, which locks the buttons, puts the outcome into a message and then reads the figures
 * again. The removals take a step before that: ask opens the dialog, and only its confirmation
 * calls remove. The dialog warns of changes that were never sent, counted from the same figures
 * that the pills show.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { optional } from '#/db/optional';
import type { DeviceFigures } from '#/db/readDeviceFigures';
import { useSyncState } from '#/db/sync/useSyncState';
import { DebugButton } from '#/features/debug/kit/DebugButton';
import { LabPage } from '#/features/debug/kit/LabPage';
import { SectionTitle } from '#/features/debug/kit/SectionTitle';
import { StatPill } from '#/features/debug/kit/StatPill';
import { useAuth } from '#/lib/session/useAuth';
import { DatabaseCard } from './DatabaseCard';
import { RecentExercises } from './RecentExercises';
import { resetCompletely, seedOfflineProgram, wipeCatalogue, wipeOfflineState } from './resetDevice';
import { SearchProbe } from './SearchProbe';
import { SeedingCard } from './SeedingCard';
import { sayCount, sayFailure } from './syncTexts';
import { useDeviceFigures } from './useDeviceFigures';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/**
 * The keys of both QUESTIONS and REMOVALS. As those are full Records, a new removal doesn't
 * compile until it has its texts and its work.
 */
type Removal = 'complete-reset' | 'exercises' | 'offline-state';

/**
 * The texts of the one dialog that serves all removals. describe may put a warning in front of the
 * description, so each has to read well as a second sentence.
 */
const QUESTIONS: Readonly<Record<Removal, { title: string; description: string; confirmText: string }>> = {
  'complete-reset': {
    title: 'Complete reset?',
    description:
      'Wipes every local table (exercises, workouts, programs, progress, PB/history, voice predictions) and clears the bootstrap + /sync watermark so the app looks like a fresh install. Nothing is re-fetched afterward, kill and relaunch the app to observe the cold-start path.',
    confirmText: 'Reset',
  },
  exercises: {
    title: 'Wipe local exercises?',
    description:
      'Removes every cached exercise from the local DB. The next bootstrap will re-download the entire catalog. User-owned exercises will reappear after the next /sync.',
    confirmText: 'Wipe',
  },
  'offline-state': {
    title: 'Wipe offline state?',
    description:
      'Removes local workouts, workout programs, and program progress so offline scenarios can be rerun from a clean state. This does not touch the exercise catalog.',
    confirmText: 'Wipe',
  },
};

const TAG = '[ExerciseSyncDebug]';

/** What the device holds of the catalogue, the workouts and the programs, and ways to begin anew. */
export function ExerciseSyncDebugScreen() {
  const { figures, seeded, reload } = useDeviceFigures();
  const { isAuthenticated, authData } = useAuth();
  // Lets the sync button spin for a running sync even if busy is null, that is, when no press on
  // this page started it.
  const isSyncing = useSyncState().kind === 'running';
  // The action that is running, or null. Any value locks all the buttons, and the value itself
  // tells which one spins.
  const [busy, setBusy] = useState<Removal | 'sync' | 'seedFixture' | null>(null);
  // The removal the dialog asks about, or null when it is closed. Kept apart from busy, because
  // asking doesn't start anything yet.
  const [asked, setAsked] = useState<Removal | null>(null);
  // Replaced as a whole at each run, so only the latest action has a message on the page.
  const [messages, setMessages] = useState<{ sync?: string; reset?: string; seed?: string }>({});

  /** One after another: they change the same tables. */
  const run = async (action: typeof busy, work: () => Promise<typeof messages>) => {
    // A press while something runs is dropped, not queued.
    if (busy !== null) return;
    setBusy(action);
    setMessages({});
    // work has to turn its own failures into a message, as nothing here catches them. A rejection
    // would skip the lines below and leave the buttons locked.
    setMessages(await work());
    // The question is cleared only once the work has ended, whether it went well or not.
    setAsked(null);
    // Awaited before busy is cleared, so the buttons come back after the figures are fresh. If the
    // reading fails, that is reported and the buttons come back all the same.
    await reload().catch(reportUnexpected);
    setBusy(null);
  };
  // Both outcomes become a message under the same key, so run never sees a failed sync as a
  // rejection.
  const sync = () =>
    run('sync', () =>
      optional.syncDatabase({}).then(
        () => ({ sync: 'Synced.' }),
        (failure: unknown) => ({ sync: `Sync failed: ${sayFailure(failure)}` }),
      ),
    );
  const ask = (removal: Removal) => {
    // The dialog opens at once with the figures at hand, and its warning changes with the new ones
    // when they arrive.
    setAsked(removal);
    void reload().catch(reportUnexpected); // what waits may have changed
  };
  // REMOVALS is a const declared further down. That works because it is only looked up on a press,
  // long after the module has loaded.
  const remove = (removal: Removal) => run(removal, async () => ({ reset: await REMOVALS[removal]() }));
  // On success seedOfflineProgram itself supplies the sentence to show; only the failure is worded
  // here.
  const seed = () =>
    run('seedFixture', () =>
      seedOfflineProgram(authData?.userInfo.creatorProfileId ?? '').then(
        (done) => ({ seed: done }),
        (failure: unknown) => ({ seed: `Seed failed: ${sayFailure(failure)}` }),
      ),
    );
  // Spread into each action button. Without a session the page can still be read, but nothing on
  // it can be changed.
  const button = { disabled: !isAuthenticated || busy !== null };
  // The dialog stays mounted and so needs texts even when nothing is asked; 'complete-reset' then
  // only fills the gap behind open={false}. The description comes after the spread, so that the
  // one from describe wins over the plain one.
  return (
    <LabPage title="Exercise sync">
      {figures && <Pills {...figures} />}
      <SeedingCard seeded={seeded} />
      <DebugButton
        {...button}
        primary
        label="Run /sync now"
        icon="sync"
        loading={busy === 'sync' || isSyncing}
        onPress={sync}
      />
      <Message text={messages.sync} />
      <SectionTitle title="Local Database" />
      {figures ? <DatabaseCard figures={figures} /> : <LoadingSpinner />}
      {!isAuthenticated && (
        <Message text="Sign in to change what the device holds: it belongs to whoever was here last." />
      )}
      <View style={styles.actions}>
        <DebugButton
          {...button}
          label="Seed an offline program"
          icon="barbell-outline"
          loading={busy === 'seedFixture'}
          onPress={seed}
        />
        <Message text={messages.seed} />
        <DebugButton
          {...button}
          destructive
          label="Wipe exercises"
          icon="trash-outline"
          loading={busy === 'exercises'}
          onPress={() => ask('exercises')}
        />
        <DebugButton
          {...button}
          destructive
          label="Wipe offline state"
          icon="trash-outline"
          loading={busy === 'offline-state'}
          onPress={() => ask('offline-state')}
        />
        <DebugButton
          {...button}
          destructive
          label="Complete reset"
          icon="nuclear-outline"
          loading={busy === 'complete-reset'}
          onPress={() => ask('complete-reset')}
        />
        <Message text={messages.reset} />
      </View>
      <SectionTitle title="Search" />
      <SearchProbe />
      <SectionTitle title="Recently changed exercises" />
      <RecentExercises rows={figures?.exercises.recent ?? []} />
      <ConfirmDialog
        {...QUESTIONS[asked ?? 'complete-reset']}
        description={describe(asked ?? 'complete-reset', figures)}
        destructive
        open={asked !== null}
        onConfirm={() => asked && remove(asked)}
        onClose={() => setAsked(null)}
      />
    </LabPage>
  );
}

/**
 * Adds the three kinds of pending workout rows and the pending progress rows: 2 + 1 + 0 + 3 gives
 * 6. Both the pill and the warning use it, so they can't disagree.
 */
const countWaiting = ({ workouts, progress }: DeviceFigures) =>
  workouts.pendingCreate + workouts.pendingUpdate + workouts.pendingDelete + progress.pending;

/** People press these when the sync is stuck, and then lose what it hasn't sent. */
function describe(removal: Removal, figures: DeviceFigures | null | undefined): string {
  const { description } = QUESTIONS[removal];
  // Wiping exercises gets no warning, since only workout and progress rows are counted. Figures
  // that haven't been read yet count as 0 too, which leaves the plain description.
  const waiting = figures && removal !== 'exercises' ? countWaiting(figures) : 0;
  if (waiting === 0) return description;
  // One change needs its own noun and verb: 1 gives "1 change was never sent", 6 gives "6 changes
  // were never sent".
  const lost = waiting === 1 ? '1 change was' : `${sayCount(waiting)} changes were`;
  return `${lost} never sent and will be lost. ${description}`;
}

/** What people ask for first. */
function Pills(figures: DeviceFigures) {
  // Takes the figures as its props, so the page spreads them in and draws the pills only once
  // there are some.
  const { workouts, exercises } = figures;
  return (
    <View style={styles.pills}>
      <StatPill label="Workouts" value={sayCount(workouts.total)} />
      <StatPill label="Wait to be sent" value={sayCount(countWaiting(figures))} />
      <StatPill label="Exercises" value={sayCount(exercises.total)} />
    </View>
  );
}

/** Each says how it went. */
const REMOVALS: Readonly<Record<Removal, () => Promise<string>>> = {
  // Written out instead of going through wipe, because it also logs its start and its end. It
  // catches what resetCompletely throws and returns a sentence either way, as run requires.
  async 'complete-reset'() {
    console.log(`${TAG} complete-reset start`);
    try {
      await resetCompletely();
    } catch (failure) {
      console.warn(`${TAG} complete-reset failed`, sayFailure(failure));
      return `Reset failed: ${sayFailure(failure)}`;
    }
    console.log(`${TAG} complete-reset done`);
    return 'Complete reset done. Kill and relaunch the app to test cold-start. Nothing has been re-fetched yet.';
  },
  // wipe is declared below, which is fine here: these arrows look it up only when they are called.
  exercises: () => wipe(wipeCatalogue, 'The exercises are gone. The next start brings them back.'),
  'offline-state': () => wipe(wipeOfflineState, 'The offline state is gone. The next sync brings it back.'),
};

/**
 * Resolves with a sentence in both cases, so a failed wipe reaches the page as a message and not
 * as a rejection. done is what to say if it went well.
 */
const wipe = (work: () => Promise<void>, done: string) =>
  work().then(
    () => done,
    (failure: unknown) => `Wipe failed: ${sayFailure(failure)}`,
  );

/**
 * Draws nothing without a text, so the page can keep a place for each message and needs no
 * condition around it.
 */
const Message = ({ text }: { text: string | undefined }) =>
  text ? (
    <Text role="status" color="textSecondary" style={styles.message}>
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', gap: spacing.sm, paddingBottom: spacing.lg },
  actions: { gap: spacing.md },
  message: { paddingVertical: spacing.sm },
});
