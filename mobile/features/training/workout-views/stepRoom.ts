import { PAGE_FADE_LENGTH } from '#/components/tab-bar/PageFade';
import { spacing } from '#/components/type/tokens';
import { restStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useStorePart } from '#/hooks/useStorePart';

/** How far above the tab bar the next step's button floats, or the rest that stands in its place. */
export const STEP_OFFSET = 20;
export const STEP_HEIGHT = 56;
/** Between the keyboard and the rest that rides on it. */
export const KEYBOARD_GAP = spacing.sm;
/** Nothing of the page shows behind the buttons. */
export const STEP_TOP = STEP_OFFSET + STEP_HEIGHT + 4;
/** The page's own end, so that its last line can be scrolled clear of them. */
export const STEP_ROOM = STEP_TOP + PAGE_FADE_LENGTH;

/** What the running rest covers above the keyboard. */
export const useRestRoom = () => useStorePart(restStore, (rest) => (rest ? STEP_HEIGHT + KEYBOARD_GAP : 0));
