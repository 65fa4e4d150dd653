import { View, type ViewProps } from 'react-native';

/** What appears or changes in it is read out. */
export const LiveRegion = (props: ViewProps) => <View accessibilityLiveRegion="polite" {...props} />;
