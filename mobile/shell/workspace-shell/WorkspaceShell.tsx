import { Activity, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useDuo } from '#/components/two-pane/duoContexts';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';
import { DynamicBar } from '../dynamic-bar/DynamicBar';
import { DuoSceneInset } from '../rail/DuoSceneInset';
import { getStoredWorkspaceTabSync } from '../requests/rememberedPlaces';
import type { PaneProps } from '../workspaces/panes';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { DetailHost } from './DetailHost';
import { SectionPanes } from './SectionPanes';
import { hasScreen } from './selectTab';
import { useIsOnShow } from './useSectionsOnShow';
import { type WorkspaceSections, useWorkspaceSections } from './useWorkspaceSections';
import type { WorkspaceConfig } from './workspaceConfig';
import { WorkspacePane } from './WorkspacePane';

interface WorkspaceShellProps extends PaneProps {
  config: WorkspaceConfig;
  workspaceKey: WorkspaceKey;
}

/** A workspace in the pager. It opens on the tab where it was left, and hears requests for its tabs while it rests. */
export function WorkspaceShell({ config, workspaceKey, paused, inSight = false }: WorkspaceShellProps) {
  const { background } = useThemeColors();
  const { twoColumn } = useDuo();
  const [startTab] = useState(() => {
    const stored = getStoredWorkspaceTabSync(workspaceKey);
    return hasScreen(config, stored) ? stored : config.defaultTab;
  });
  const sections = useWorkspaceSections({ config, workspaceKey, startTab, isRemembered: true });
  const { tab, mounted, select, immersive } = sections;
  useBackToDefaultTab(config.defaultTab, sections);
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <Activity mode={paused && !inSight ? 'hidden' : 'visible'}>
        <DuoSceneInset>
          <SectionPanes
            keys={mounted}
            tab={tab}
            leading={twoColumn && config.isDetailLasting ? config.defaultTab : undefined}
            renderPane={(key, frame) => (
              <WorkspacePane config={config} tab={key} frame={frame} sections={sections} />
            )}
          />
          {config.renderDetail && <DetailHost render={config.renderDetail} />}
        </DuoSceneInset>
        {!immersive && (
          <DynamicBar config={config} workspaceKey={workspaceKey} activeTab={tab} onSelect={select} />
        )}
      </Activity>
    </View>
  );
}

/** The back button leads to the workspace's first screen before it leads out of the workspace. */
function useBackToDefaultTab(defaultTab: string, { tab, select, immersive }: WorkspaceSections) {
  const isOnShow = useIsOnShow();
  const latest = useLatest(() => {
    if (immersive || tab === defaultTab) return false;
    select(defaultTab);
    return true;
  });
  useEffect(() => (isOnShow ? onBackButton(() => latest.current()) : undefined), [isOnShow, latest]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
