import type { ViewProps } from 'react-native';

/** For what stands in a window of its own: a press in it is no press on what has opened it. Phones know that. */
export const ownClicks: ViewProps = {};
