/** Whether the opening link is new. A browser keeps it, and returns it again when the page is reloaded. */
export const isFreshVisit = true;

/** Where the app was opened. A link to a phone's app comes after its start. */
export const openedPath = '/';
