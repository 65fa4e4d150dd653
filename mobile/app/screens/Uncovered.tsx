import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsJustNew } from '#/hooks/useIsJustNew';

/** A screen that others cover. The second of two taps on the way back would meet whatever lies below that button. */
export function Uncovered({ children }: { children: ReactNode }) {
  const isInFront = useIsFocused();
  const [wasCovered, setWasCovered] = useState(false);
  if (!isInFront && !wasCovered) setWasCovered(true);
  const isJustBack = useIsJustNew(isInFront && wasCovered ? 'back' : null);
  return (
    <>
      {children}
      {isJustBack && <View style={StyleSheet.absoluteFill} />}
    </>
  );
}
