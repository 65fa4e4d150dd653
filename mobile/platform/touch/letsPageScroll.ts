/**
 * Wraps the settings of a gesture that only takes sideways moves, so that browsers can still scroll the page up and
 * down. Setting this on the detector doesn't last, because each draw sets the gesture up again. Mark the functions
 * as worklets: in here they aren't found automatically.
 */
export const letsPageScroll = <Settings extends object>(settings: Settings): Settings => ({
  ...settings,
  touchAction: 'pan-y',
});
