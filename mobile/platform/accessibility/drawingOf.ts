import type { ViewProps } from 'react-native';

/** Gives a drawing a name. Android leaves out a plain view, and its name with it, unless told to keep it. */
export const drawingOf = (name: string): ViewProps => ({
  role: 'img',
  accessibilityLabel: name,
  collapsable: false,
});
