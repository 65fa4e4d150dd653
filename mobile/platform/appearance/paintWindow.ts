import { setBackgroundColorAsync } from 'expo-system-ui';
import type { SystemScheme } from './appearance';

export interface WindowColours {
  scheme: SystemScheme;
  background: string;
  /** The ring around what the keyboard has reached. */
  focus: string;
}

/** Colours what lies outside the app's own views: the window that shows while screens turn. */
export const paintWindow = ({ background }: WindowColours) =>
  void setBackgroundColorAsync(background).catch(() => {});
