/** Whether the opening link is new. A browser keeps it, and returns it again when the page is reloaded. */
export const isFreshVisit = true;
