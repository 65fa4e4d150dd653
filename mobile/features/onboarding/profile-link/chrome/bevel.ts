import type { ViewStyle } from 'react-native';

const LIGHT = { borderTopColor: '#FFFFFF', borderLeftColor: '#FFFFFF' };

/** The grey of old windows, lit from above. */
export const RAISED: ViewStyle = {
  borderWidth: 2,
  ...LIGHT,
  borderRightColor: '#808080',
  borderBottomColor: '#808080',
  backgroundColor: '#C0C0C0',
};
export const SUNKEN: ViewStyle = {
  borderWidth: 2,
  borderTopColor: '#808080',
  borderLeftColor: '#808080',
  borderRightColor: '#FFFFFF',
  borderBottomColor: '#FFFFFF',
};
