import { WORKSPACES } from '#/components/aurora/auroraPages';
import { useAuroraShell } from '#/components/aurora/auroraShellContext';
import { AuroraPage } from '../../kit/AuroraPage';
import { type ChapterControls, WorkspaceChapter } from '../chapters/WorkspaceChapter';

/** One of the app's main workspaces. */
export function ChapterAct({ index, ...controls }: ChapterControls & { index: number }) {
  const { reduceMotion } = useAuroraShell();
  const workspace = WORKSPACES[index];
  if (!workspace) return null;
  return (
    <AuroraPage wide>
      <WorkspaceChapter
        key={workspace.word.source}
        workspace={workspace}
        index={index}
        reduceMotion={reduceMotion}
        {...controls}
      />
    </AuroraPage>
  );
}
