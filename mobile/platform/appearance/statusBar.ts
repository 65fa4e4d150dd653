import { StatusBar } from 'react-native';

/** Whether the time and the battery at the top of the screen are written light or dark. */
export const showStatusBarText = (tone: 'light' | 'dark') => StatusBar.setBarStyle(`${tone}-content`, true);
