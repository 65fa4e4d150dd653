/**
 * Wraps the settings of a gesture that takes sideways moves alone: browsers then scroll the page up and down under it.
 * What its detector says of that is lost as soon as the gesture is set up anew, which every draw does. Mark its
 * functions as worklets: in here they are not found by themselves.
 */
export const letsPageScroll = <Settings extends object>(settings: Settings): Settings => ({
  ...settings,
  touchAction: 'pan-y',
});
