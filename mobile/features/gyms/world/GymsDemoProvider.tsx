import { type ReactNode, useEffect, useMemo, useState } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import type { GymTables, LaunchedGym, LiveWorld } from './GymWorld';
import { type GymsStore, GymsStoreContext, NO_GYMS } from './gymsStore';
import { lastGym } from './lastGym';
import { type ContextRequest, resolveActiveContextId } from './resolveActiveContextId';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface GymsDemoProviderProps {
  /** The real gyms, once they are known. */
  live?: LiveWorld | undefined;
  /** The invented ones, for whoever looks around. */
  demo?: GymTables | undefined;
  initialContextId?: string | undefined;
  children: ReactNode;
}

/** Holds the gyms for the screens in it, and where among them somebody acts. */
export function GymsDemoProvider({
  live,
  demo = NO_GYMS,
  initialContextId,
  children,
}: GymsDemoProviderProps) {
  const [launched, setLaunched] = useState<readonly LaunchedGym[]>([]);
  // The wish is kept, not what it led to: a gym that was just joined arrives a moment later.
  const [request, setRequest] = useState<ContextRequest | null>(null);
  const [firstOpen, setFirstOpen] = useState(false);
  const last = useExternalStore(lastGym);

  const world = useMemo(
    () =>
      withLaunched(
        live ? { ...NO_GYMS, gyms: live.gyms, contexts: [live.personal, ...live.contexts] } : demo,
        launched,
      ),
    [demo, launched, live],
  );
  const operations = useMemo(
    () => ({
      setActiveContextId: (id: string) => setRequest({ kind: 'context', id }),
      openOrg: (orgId: string) => setRequest({ kind: 'org', orgId }),
      openPersonal: () => setRequest({ kind: 'personal' }),
      launchGym: (one: LaunchedGym) => {
        setLaunched((before) => [...before, one]);
        setRequest({ kind: 'context', id: one.context.id });
        setFirstOpen(true);
      },
      setFirstOpen,
    }),
    [],
  );
  const store = useMemo((): GymsStore => {
    const invitations = live?.invitations ?? [];
    return {
      ...world,
      ...operations,
      launched: new Map(launched.map((one) => [one.gym.id, one])),
      activeContextId: resolveActiveContextId(world.contexts, request, {
        preferredId: initialContextId ?? (live && last ? last : undefined),
        invitationsWaiting: invitations.length > 0 && !live?.contexts.some(({ role }) => role !== null),
      }),
      firstOpen,
      live: live !== undefined,
      invitations,
    };
  }, [firstOpen, initialContextId, last, launched, live, operations, request, world]);

  const { activeContextId } = store;
  // Pages with a start of their own tell nothing of where somebody works.
  const isChosen = live !== undefined && request !== null && initialContextId === undefined;
  useEffect(() => {
    if (isChosen) lastGym.update(() => activeContextId).catch(reportUnexpected); // the next start shows the first gym
  }, [activeContextId, isChosen]);
  return <GymsStoreContext value={store}>{children}</GymsStoreContext>;
}

const withLaunched = (world: GymTables, launched: readonly LaunchedGym[]): GymTables => ({
  gyms: [...world.gyms, ...launched.map(({ gym }) => gym)],
  doors: [...world.doors, ...launched.flatMap(({ doors }) => doors)],
  classes: [...world.classes, ...launched.flatMap(({ classes }) => classes)],
  business: [...world.business, ...launched.map(({ business }) => business)],
  wods: [...world.wods, ...launched.flatMap(({ wod }) => wod ?? [])],
  matEntries: [...world.matEntries, ...launched.flatMap(({ matEntries }) => matEntries)],
  contexts: [...world.contexts, ...launched.map(({ context }) => context)],
});
