/**
 * Accent colours as hex strings, one for inviting, one for following.
 */
export const ACCENT_INVITE = '#EC4899';
export const ACCENT_FRIENDS = '#6366F1';
