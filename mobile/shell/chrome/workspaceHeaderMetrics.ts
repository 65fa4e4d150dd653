import { TITLE_ROW_HEIGHT } from '#/components/type/tokens';

/** Scrolled this far, the header has reached its small form. */
export const HEADER_COLLAPSE_DISTANCE = 56;

export const HEADER_TITLE_TOP = 18;
const HEADER_TITLE_LINE = 34;
const SECOND_LINE = 20;
/**
 * The header begins this far above the end of the safe area, so that its title is level with all other pages'
 * titles.
 */
export const HEADER_RISE = HEADER_TITLE_TOP + (HEADER_TITLE_LINE - TITLE_ROW_HEIGHT) / 2;

interface HeaderForm {
  leastTitleHeight: number;
  sideTop: number;
  sideHeight: number;
  bottom: number;
  collapsedBottom: number;
}

const REGULAR: HeaderForm = {
  leastTitleHeight: 34,
  sideTop: 13,
  sideHeight: 44,
  bottom: 11,
  collapsedBottom: 1,
};
const COMPACT: HeaderForm = {
  leastTitleHeight: 36,
  sideTop: 6,
  sideHeight: 36,
  bottom: 4,
  collapsedBottom: 4,
};
const SIDE_TOP_WITH_ACTIONS = 13;

/** Where the header's parts stand, with or without a line under the title and actions at its side. */
export function workspaceHeaderLayout(hasSecondLine: boolean, actionCount = 1, isCompact = false) {
  const form = isCompact ? COMPACT : REGULAR;
  const line = HEADER_TITLE_LINE + (hasSecondLine ? SECOND_LINE : 0);
  const titleHeight = Math.max(line, form.leastTitleHeight);
  return {
    titleHeight,
    sideTop: actionCount > 0 ? SIDE_TOP_WITH_ACTIONS : form.sideTop,
    sideHeight: form.sideHeight,
    height: HEADER_TITLE_TOP + titleHeight + form.bottom,
    collapsedBottom: form.collapsedBottom,
  };
}

/** How far the title moves up until it is level with the actions. */
export function workspaceHeaderSideShift(hasSecondLine: boolean, actionCount = 1, isCompact = false): number {
  const { titleHeight, sideTop, sideHeight } = workspaceHeaderLayout(hasSecondLine, actionCount, isCompact);
  return HEADER_TITLE_TOP + titleHeight / 2 - (sideTop + sideHeight / 2);
}

/** The difference between the header's full height and its small one. */
export function workspaceHeaderCollapseDelta(
  hasSecondLine: boolean,
  actionCount = 1,
  isCompact = false,
): number {
  const { height, sideTop, sideHeight, collapsedBottom } = workspaceHeaderLayout(
    hasSecondLine,
    actionCount,
    isCompact,
  );
  return height - (sideTop + sideHeight + collapsedBottom);
}
