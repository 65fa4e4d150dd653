/** Opens the hidden menu: the build's four digits. A build without them has no way to it. */
export const DEBUG_MENU_CODE = process.env.EXPO_PUBLIC_DEBUG_MENU_CODE ?? '';

export const DEBUG_MENU_CODE_TIMEOUT_MS = 3000;
