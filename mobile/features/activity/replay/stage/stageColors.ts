/** A replay is shown in the dark, like a film: so every line style glows, whatever the theme. */
export const STAGE = {
  ground: '#0a0d13',
  lines: '#161c27',
  ink: '#ffffff',
  inkMuted: '#aab3c2',
};

/** For the app's own parts on this ground. */
export const STAGE_THEME = {
  background: STAGE.ground,
  card: '#141a24',
  surface: '#141a24',
  border: '#2a3342',
  borderLight: '#1f2733',
  text: STAGE.ink,
  textSecondary: STAGE.inkMuted,
  textTertiary: '#7c8798',
};
