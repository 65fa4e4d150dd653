import { gymOrgIdOf, gymSectionKey } from '@corvanta/shared/src/gyms/gymSection';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect, useMemo, useRef, useState } from 'react';
import { gymSections } from '#/features/goals/today-places/todayPlaces';
import { onGymSectionRequested, takePendingGymSection } from '#/shell/requests/gymSection';
import { requestWorkspaceTab, subscribeWorkspaceTab } from '#/shell/requests/workspaceTabs';
import type { WorkspaceScreen } from '#/shell/workspace-shell/workspaceConfig';

/** The sections of Today that the person's gyms have. */
export function useGymTabs() {
  const { gyms, GymSection } = gymSections.use();
  /** The section on show. It stays when its gym is gone, until the person goes elsewhere. */
  const [openTab, setOpenTab] = useState<string | null>(null);
  const sections = useMemo(
    () =>
      gyms.map(({ orgId, name }) => ({ value: gymSectionKey(orgId), label: phrase('{gym}', { gym: name }) })),
    [gyms],
  );
  const keys = new Set(sections.map(({ value }) => value));
  if (openTab) keys.add(openTab);
  const known = [...keys].join(' ');
  const screens = useMemo(
    () =>
      Object.fromEntries(
        known.split(' ').flatMap((key): [string, WorkspaceScreen][] => {
          const orgId = gymOrgIdOf(key);
          if (!orgId || !GymSection) return [];
          return [
            [key, { title: phrase('Today'), underHeader: true, render: () => <GymSection orgId={orgId} /> }],
          ];
        }),
      ),
    [GymSection, known],
  );
  const forgetRequest = useGymSectionRequests(sections);
  return {
    sections,
    screens,
    /** Tells which section was chosen. */
    onSelectTab: (tab: string) => {
      forgetRequest();
      setOpenTab(gymOrgIdOf(tab) ? tab : null);
    },
  };
}

/** A gym may be asked for before the list of gyms is there. Its section opens as soon as it stands. */
function useGymSectionRequests(sections: readonly { value: string }[]) {
  const wanted = useRef<string | null>(null);
  const known = useRef<ReadonlySet<string>>(new Set());

  useEffect(() => {
    known.current = new Set(sections.map(({ value }) => value));
    const tab = wanted.current;
    if (tab && known.current.has(tab)) requestWorkspaceTab('goals', tab);
  }, [sections]);

  useEffect(() => {
    const open = (orgId: string) => {
      requestWorkspaceTab('goals', gymSectionKey(orgId));
    };
    const stops = [
      subscribeWorkspaceTab('goals', (tab) => {
        wanted.current = gymOrgIdOf(tab) && !known.current.has(tab) ? tab : null;
      }),
      onGymSectionRequested(open),
    ];
    const waiting = takePendingGymSection();
    if (waiting) open(waiting);
    return () => stops.forEach((stop) => stop());
  }, []);

  return () => {
    wanted.current = null;
  };
}
