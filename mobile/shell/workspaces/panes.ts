import type { ReactNode } from 'react';

/** What the pager tells a workspace. */
export interface PaneProps {
  /** The workspace is off screen and rests: it draws nothing anew and lets go of what it listens to. */
  paused: boolean;
  /** A gesture may bring the pane into view, so what it last drew must show though it rests. */
  inSight?: boolean;
}

/** Draws a workspace's whole pane. Listed in `app/routes`, which loads it when the pane is first needed. */
export type PaneRender = (props: PaneProps) => ReactNode;
