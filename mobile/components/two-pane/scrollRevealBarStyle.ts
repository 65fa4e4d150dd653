/** The status bar of a screen whose hero picture becomes a docked bar; null leaves the bar to other screens. */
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
