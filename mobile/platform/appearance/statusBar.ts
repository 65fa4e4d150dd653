import { StatusBar } from 'react-native';
import type { BarText } from './barText';

let ofTheme: BarText = 'dark';
const ofPages: { text: BarText }[] = [];

/** Its colour counts for the whole window, whatever page lies on top. */
const show = () => StatusBar.setBarStyle(`${ofPages.at(-1)?.text ?? ofTheme}-content`, true);

/** How the theme writes the time and the battery at the top of the screen. */
export function showStatusBarText(text: BarText) {
  ofTheme = text;
  show();
}

/** For a page on another ground, until the returned function is called. Of several, the last one counts. */
export function claimStatusBarText(text: BarText): () => void {
  const wish = { text };
  ofPages.push(wish);
  show();
  return () => {
    ofPages.splice(ofPages.indexOf(wish), 1);
    show();
  };
}
