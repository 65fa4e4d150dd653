import { setBackgroundColorAsync } from 'expo-system-ui';
import type { SystemScheme } from './appearance';

export interface WindowColours {
  scheme: SystemScheme;
  background: string;
  /** The colour of the ring around the view that the keyboard has focused. */
  focus: string;
}

/** Colours what lies outside the app's own views: the window, which shows while the screen is rotated. */
export const paintWindow = ({ background }: WindowColours) =>
  void setBackgroundColorAsync(background).catch(() => {});
