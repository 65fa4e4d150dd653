import { StyleSheet } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { spacing } from '#/components/type/tokens';
import type { RunGymContext } from '#/features/gyms/world/GymWorld';
import type { GymSectionKey } from '#/features/gyms/world/gymSections';
import { useActiveContext, useGymsStore } from '#/features/gyms/world/gymsStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useWorkspaceTabs } from '#/shell/requests/workspaceTabs';
import { NotHereYet } from './NotHereYet';
import { usePaneState } from './paneState';
import { isInRole, type PaneTab, tabOfSection } from './paneTabs';

/** One tab of the gym in which somebody acts. */
export function OwnerTab({ tab }: { tab: PaneTab }) {
  const { t } = useLocalization();
  const { loading, failed, retry, Personal } = usePaneState();
  const context = useActiveContext();
  if (loading) {
    return (
      <WorkspaceScroll contentStyle={styles.skeleton}>
        {[128, 240, 160].map((height) => (
          <Bone key={height} height={height} />
        ))}
      </WorkspaceScroll>
    );
  }
  if (failed) {
    return (
      <WorkspaceScroll contentStyle={styles.centred}>
        <ErrorState title={t('Could not load your gyms')} onRetry={retry} />
      </WorkspaceScroll>
    );
  }
  return context?.kind === 'gym' ? <GymTab tab={tab} context={context} /> : <Personal />;
}

function GymTab({ tab, context }: { tab: PaneTab; context: RunGymContext }) {
  const { gyms } = useGymsStore();
  const { setActiveTab } = useWorkspaceTabs();
  const { Section, openSettings } = usePaneState();
  const { gymId } = context;
  const openSection = (section: GymSectionKey) =>
    section === 'settings' ? openSettings() : setActiveTab(tabOfSection(section));
  const gym = gyms.find(({ id }) => id === gymId);
  if (!isInRole(tab, context, gym)) return <NotHereYet tab={tab} context={context} />;
  // Another gym begins with nothing of this one's.
  return <Section key={gymId} tab={tab} context={context} onOpenSection={openSection} />;
}

const styles = StyleSheet.create({
  skeleton: { gap: spacing.md },
  centred: { justifyContent: 'center' },
});
