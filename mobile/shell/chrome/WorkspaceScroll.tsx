import { type ReactElement, type ReactNode, useMemo } from 'react';
import type { RefreshControlProps, StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedRef, useAnimatedScrollHandler } from 'react-native-reanimated';
import { type ReorderScroll, ReorderScrollContext } from '#/components/reorder/reorderScroll';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { spacing } from '#/components/type/tokens';
import { focusClearance } from '#/platform/accessibility/focusClearance';
import { useWorkspaceTabScrollToTop } from '../requests/tabScroll';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from './workspaceChrome';

interface WorkspaceScrollProps {
  children: ReactNode;
  refreshControl?: ReactElement<RefreshControlProps>;
  contentStyle?: StyleProp<ViewStyle>;
}

/**
 * The scrolling content of a workspace's screen. It keeps clear of the header and the tab bar, and scrolls to the
 * top when its open tab is pressed.
 */
export function WorkspaceScroll({ children, refreshControl, contentStyle }: WorkspaceScrollProps) {
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad();
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM);
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  useWorkspaceTabScrollToTop(() => scrollView.current?.scrollTo({ y: 0, animated: true }));
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) =>
    writeChromeScrollY(scrollY, contentOffset.y),
  );
  const page = useMemo<ReorderScroll>(
    () => ({ axis: 'y', view: scrollView, covered: { start: paddingTop, end: paddingBottom } }),
    [paddingBottom, paddingTop, scrollView],
  );
  return (
    <>
      <Animated.ScrollView
        ref={scrollView}
        onScroll={onScroll}
        scrollEventThrottle={16}
        style={focusClearance(paddingTop, paddingBottom)}
        contentContainerStyle={[
          { paddingTop, paddingBottom, paddingHorizontal: spacing.lg, flexGrow: 1 },
          contentStyle,
        ]}
        {...(refreshControl && { refreshControl })}
      >
        <ReorderScrollContext value={page}>{children}</ReorderScrollContext>
      </Animated.ScrollView>
      <PageFade />
    </>
  );
}
