import { setStatusBarStyle } from 'expo-status-bar';
import { setBackgroundColorAsync } from 'expo-system-ui';
import type { SystemScheme } from './appearance';

export interface WindowColours {
  scheme: SystemScheme;
  background: string;
  /** The ring around what the keyboard has reached. */
  focus: string;
}

/** Colours what lies outside the app's own views: the window that shows while screens turn, and the status bar's text. */
export function paintWindow({ scheme, background }: WindowColours) {
  setStatusBarStyle(scheme === 'dark' ? 'light' : 'dark');
  void setBackgroundColorAsync(background).catch(() => {});
}
