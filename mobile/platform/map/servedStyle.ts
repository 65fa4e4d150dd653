/** The address of a map server's style. Without one the countries are drawn plainly, and nothing is loaded. */
export const SERVED_STYLE = process.env.EXPO_PUBLIC_MAP_STYLE_URL;

/** Whether maps show streets and names. Map servers want to be named on them. */
export const isServedMap = Boolean(SERVED_STYLE);
