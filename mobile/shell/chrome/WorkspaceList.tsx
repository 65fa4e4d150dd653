import type { FlashListRef } from '@shopify/flash-list';
import { use, useRef } from 'react';
import { LongList, type LongListProps } from '#/components/lists/LongList';
import { PAGE_FADE_ROOM, PageFade } from '#/components/tab-bar/PageFade';
import { NoTabBarContext, useTabBarPadding } from '#/components/tab-bar/useTabBarClearance';
import { useWorkspaceTabScrollToTop } from '../requests/tabScroll';
import { useUnderHeaderTopPad, useWorkspaceChrome, writeChromeScrollY } from './workspaceChrome';

interface WorkspaceListProps<Item> extends Omit<
  LongListProps<Item>,
  'ref' | 'onScroll' | 'scrollEventThrottle' | 'contentContainerStyle'
> {
  /** Between the header and the first row. */
  topRoom?: number;
  /** What floats over the last rows, beside the tab bar. */
  bottomRoom?: number;
}

/** `WorkspaceScroll` for a list that may become long. */
export function WorkspaceList<Item>({ topRoom, bottomRoom = 0, ...props }: WorkspaceListProps<Item>) {
  const scrollY = useWorkspaceChrome()?.scrollY;
  const paddingTop = useUnderHeaderTopPad(topRoom);
  const paddingBottom = useTabBarPadding(PAGE_FADE_ROOM + bottomRoom);
  const hasTabBar = !use(NoTabBarContext);
  const list = useRef<FlashListRef<Item>>(null);
  useWorkspaceTabScrollToTop(() => list.current?.scrollToOffset({ offset: 0, animated: true }));
  return (
    <>
      <LongList
        {...props}
        ref={list}
        contentContainerStyle={{ paddingTop, paddingBottom }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => writeChromeScrollY(scrollY, nativeEvent.contentOffset.y)}
      />
      {hasTabBar && <PageFade />}
    </>
  );
}
