import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useDuo } from '#/components/two-pane/duoContexts';
import { type WorkspaceChromeState, WorkspaceChromeProvider } from '../chrome/workspaceChrome';
import { useRootStackNavigation } from '../navigation/useRootStackNavigation';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { DetailHost } from './DetailHost';
import type { PaneFrame } from './paneFrame';
import { Providers } from './Providers';
import { SectionPanes } from './SectionPanes';
import { type Section, SectionsHeader } from './SectionsHeader';
import { useSectionsOnShow } from './useSectionsOnShow';
import { type WorkspaceSections, useWorkspaceSections } from './useWorkspaceSections';
import type { WorkspaceConfig } from './workspaceConfig';
import { ScreenBody } from './WorkspacePane';

interface FeatureSectionsProps {
  config: WorkspaceConfig;
  workspaceKey: WorkspaceKey;
  /** One for all sections, or what each shows. */
  title: Phrase | ((tab: string) => Phrase);
  /** The first tab, to which the back button returns. */
  initialTab: string;
  sections: readonly Section[];
  /** Leaves the screen. Given only where the sections are a screen of their own. */
  onBack?: (() => void) | undefined;
  /** Without one, the header has the open section's own actions. */
  headerAction?: ReactNode;
  rememberSection?: boolean | undefined;
  /** Pressing this main tab again returns to the first section. */
  tabPressKey?: string | undefined;
  /** What such a press does in the first section. Returns true when that changed something. */
  onPressAgain?: (() => boolean) | undefined;
}

/** A workspace as the sections of one screen. */
export function FeatureSections({
  config,
  workspaceKey,
  title,
  initialTab,
  sections,
  onBack,
  headerAction,
  rememberSection = false,
  tabPressKey,
  onPressAgain = () => false,
}: FeatureSectionsProps) {
  const { background } = useThemeColors();
  const { twoColumn } = useDuo();
  const navigation = useRootStackNavigation();
  const [headerHeight, setHeaderHeight] = useState(0);
  const state = useWorkspaceSections({
    config,
    workspaceKey,
    startTab: initialTab,
    isRemembered: rememberSection,
    onProfile: () => navigation.navigate('Profile'),
  });
  const { tab, mounted, select, immersive, scrolls } = state;

  const backToStart = () => {
    if (immersive || onBack || tab === initialTab) return false;
    select(initialTab);
    return true;
  };
  const onTabPress = () => {
    if (backToStart() || onPressAgain()) return true;
    scrolls.toTop(tab);
    return true;
  };
  useSectionsOnShow({ workspaceKey, tabPressKey, backToStart, onTabPress });

  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      {!immersive && (
        <SectionsHeader
          title={typeof title === 'function' ? title(tab) : title}
          sections={sections}
          tab={tab}
          onSelect={select}
          onBack={onBack}
          action={headerAction || config.screens[tab]?.headerRight}
          scrollY={scrolls.offsetOf(tab)}
          onHeight={setHeaderHeight}
        />
      )}
      <SectionPanes
        keys={mounted}
        tab={tab}
        leading={twoColumn && config.isDetailLasting ? initialTab : undefined}
        renderPane={(key, frame) => (
          <SectionPane
            config={config}
            tab={key}
            frame={frame}
            state={state}
            headerHeight={immersive ? 0 : headerHeight}
          />
        )}
      />
      {config.renderDetail && <DetailHost render={config.renderDetail} />}
    </View>
  );
}

interface SectionPaneProps {
  config: WorkspaceConfig;
  tab: string;
  frame: PaneFrame;
  state: WorkspaceSections;
  headerHeight: number;
}

/** The header floats over every section. A section that doesn't scroll under it begins below it. */
function SectionPane({ config, tab, frame, state, headerHeight }: SectionPaneProps) {
  const screen = config.screens[tab];
  const scrollY = state.scrolls.offsetOf(tab);
  const isFloating = Boolean(screen?.underHeader);
  const chrome = useMemo<WorkspaceChromeState>(
    () => ({ floating: isFloating, headerHeight, scrollY }),
    [headerHeight, isFloating, scrollY],
  );
  if (!screen) return null;
  return (
    <View style={[styles.pane, frame, !isFloating && { paddingTop: headerHeight }]}>
      <Providers sections={state} tab={tab}>
        <WorkspaceChromeProvider value={chrome}>
          <ScreenBody screen={screen} accent={config.accent} />
        </WorkspaceChromeProvider>
      </Providers>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pane: { position: 'absolute', top: 0, bottom: 0 },
});
