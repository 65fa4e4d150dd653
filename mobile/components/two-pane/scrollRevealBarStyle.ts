/** The status bar of a screen whose large picture shrinks to a title bar, or null to leave it to other screens. */
export function scrollRevealBarStyle({
  onScreen,
  docked,
  dark,
}: {
  onScreen: boolean;
  docked: boolean;
  dark: boolean;
}) {
  if (!onScreen) return null;
  return docked && !dark ? 'dark-content' : 'light-content';
}
