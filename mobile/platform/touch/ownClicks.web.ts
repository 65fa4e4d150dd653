import type { ViewProps } from 'react-native';

/** React hands a click on to whatever the window belongs to in the code, such as a card that is pressed as a whole. */
export const ownClicks = {
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
} as ViewProps;
