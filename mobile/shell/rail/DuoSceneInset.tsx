import type { ReactNode } from 'react';
import { MainTabRootContext, useDuoLayout } from '#/components/two-pane/duoContexts';
import { DuoScene } from '#/components/two-pane/DuoScene';
import { covered } from '#/platform/accessibility/covered';
import { useChatSheetOpen } from '../requests/chatToggle';

/** Keeps a scene clear of the rail, and tells its screen that the rail takes its actions. */
export function DuoSceneInset({ children }: { children: ReactNode }) {
  const { rail } = useDuoLayout();
  const isUnderChat = useChatSheetOpen();
  const margin = rail.side === 'left' ? { marginLeft: rail.width } : { marginRight: rail.width };
  return (
    <DuoScene {...covered(isUnderChat)} style={rail.width > 0 && margin}>
      <MainTabRootContext value={true}>{children}</MainTabRootContext>
    </DuoScene>
  );
}
