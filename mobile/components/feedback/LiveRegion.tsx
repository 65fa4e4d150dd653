import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * What appears or changes in it is read out. Android's screen reader only knows views that are really there, and only
 * says what comes into them later.
 */
export function LiveRegion({ children, ...props }: ViewProps) {
  const [isHere, setHere] = useState(false);
  // oxlint-disable-next-line react/set-state-in-effect -- the view must be there first
  useEffect(() => setHere(true), []);
  return (
    <View accessibilityLiveRegion="polite" collapsable={false} {...props}>
      {isHere && children}
    </View>
  );
}
