import { StyleSheet, View } from 'react-native';
import type { MenuItem } from '#/components/menu/SheetMenu';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { FloatingTabBar } from '#/components/tab-bar/FloatingTabBar';
import { GlassPill } from '#/components/tab-bar/GlassPill';
import {
  RAIL_BAR_PADDING,
  RAIL_BAR_WIDTH,
  TAB_BAR_GLASS_RADIUS,
  TAB_BAR_PILL_MIN_HEIGHT,
  TAB_BAR_ROW_SIDE_PADDING,
} from '#/components/tab-bar/tabBarMetrics';
import { tabBarTint } from '#/components/tab-bar/tabBarTint';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useDuoLayout } from '#/components/two-pane/duoContexts';
import { closeChatSheet, isChatSheetOpen } from '../requests/chatToggle';
import type { WorkspaceConfig } from '../workspace-shell/workspaceConfig';
import { useResolvedWorkspaceMeta } from '../workspaces/useResolvedWorkspaceMeta';
import type { WorkspaceKey } from '../workspaces/workspaceKey';
import { BarTab } from './BarTab';
import { CenterButton } from './CenterButton';
import { useCenterButton } from './useCenterButton';

interface DynamicBarProps {
  config: WorkspaceConfig;
  workspaceKey: WorkspaceKey;
  activeTab: string;
  onSelect: (tab: string) => void;
  isLocked?: boolean | undefined;
  getCenterMenu?: (() => readonly MenuItem[]) | undefined;
  centerAction?: (() => void) | undefined;
}

/** A workspace's tabs around its centre button; one below the other where the window has a rail. */
export function DynamicBar({ config, workspaceKey, activeTab, onSelect, ...center }: DynamicBarProps) {
  const { railTabBar } = useDuoLayout();
  const colors = useThemeColors();
  const { onAccent } = useResolvedWorkspaceMeta(workspaceKey);
  const { tabs, centerIndex, accent } = config;
  const centerTab = tabs[centerIndex];
  const { onPress, menu, closeMenu } = useCenterButton({
    ...center,
    isCenterActive: centerTab?.key === activeTab,
    selectCenter: () => centerTab && onSelect(centerTab.key),
  });
  const select = (tab: string) => {
    // The inbox lies over all tabs. Whoever presses the open one wants back to it, and nothing more.
    const wasCovered = isChatSheetOpen();
    closeChatSheet();
    if (!wasCovered || tab !== activeTab) onSelect(tab);
  };
  return (
    <>
      <FloatingTabBar>
        <GlassPill
          radius={railTabBar ? RAIL_BAR_WIDTH / 2 : TAB_BAR_GLASS_RADIUS}
          style={railTabBar ? styles.column : [styles.row, { maxWidth: 104 * Math.max(tabs.length, 2) }]}
        >
          <View role="tablist" style={railTabBar ? styles.railTabs : styles.tabs}>
            {tabs.map((tab) =>
              tab === centerTab ? (
                <CenterButton
                  key={tab.key}
                  config={config}
                  tab={tab}
                  selected={tab.key === activeTab}
                  ink={onAccent}
                  onPress={onPress}
                />
              ) : (
                <BarTab
                  key={tab.key}
                  tab={tab}
                  selected={tab.key === activeTab}
                  tint={tabBarTint(accent, colors)}
                  hasLabel={!railTabBar}
                  onPress={() => select(tab.key)}
                />
              ),
            )}
          </View>
        </GlassPill>
      </FloatingTabBar>
      <SheetMenu visible={menu.length > 0} items={menu} onClose={closeMenu} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    alignSelf: 'center',
    minHeight: TAB_BAR_PILL_MIN_HEIGHT,
    paddingHorizontal: TAB_BAR_ROW_SIDE_PADDING,
  },
  tabs: { flex: 1, flexDirection: 'row' },
  column: { width: RAIL_BAR_WIDTH, padding: RAIL_BAR_PADDING },
  railTabs: { gap: 2 },
});
