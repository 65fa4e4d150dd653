/** From here on the words stand beside the pictures. */
export const WIDE_WELCOME = 900;
