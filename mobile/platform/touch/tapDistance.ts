/** How far a finger may move in a tap. Without a limit, scrolling the page counts as one on phones, and stops the page. */
export const TAP_DISTANCE = 8;
