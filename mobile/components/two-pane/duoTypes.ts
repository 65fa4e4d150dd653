/** The strip along the window's edge that holds the main tabs and the screen's actions. */
export interface DuoRail {
  /** 0 for no rail. */
  width: number;
  side: 'left' | 'right';
}

/** The area of the signed-in app, in points, with its rail. */
export interface DuoBox {
  width: number;
  height: number;
  rail: DuoRail;
  /** What the status bar covers at the top. */
  topInset?: number | undefined;
}

export interface DuoLayout {
  twoColumn: boolean;
  rail: DuoRail;
  /** Where the rail's content begins, in points from the window's top. */
  railTop: number;
  /** The main tabs stand in the rail. */
  railTabBar: boolean;
  /** The rail's tabs stand folded above the actions. */
  railTabsLead: boolean;
}

/** The rail that content stands beside. */
export interface RailBeside {
  rail: DuoRail;
  /** Where the rail's content begins. */
  top: number;
}

/** A part of a view that columns keep clear of, such as a fold, in points from the view's left edge. */
export interface ReservedRegion {
  left: number;
  width: number;
}

export const NO_RAIL: DuoRail = { width: 0, side: 'left' };
