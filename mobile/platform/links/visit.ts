/** Whether the opening link is news: a browser keeps it, and gives it again when its page is loaded anew. */
export const isFreshVisit = true;
