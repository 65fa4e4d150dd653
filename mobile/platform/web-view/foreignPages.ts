/** Whether the app can show pages of other sites. Many refuse to stand in a browser's frame. */
export const showsForeignPages = true;
