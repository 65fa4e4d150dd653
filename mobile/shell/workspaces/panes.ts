/** What the pager tells a workspace's pane, which `app/pager/workspacePanes` lists. */
export interface PaneProps {
  /** The workspace is off screen and rests: it draws nothing anew and lets go of what it listens to. */
  paused: boolean;
  /** A gesture may bring the pane into view, so it must stay drawn although it rests. */
  inSight?: boolean;
}
