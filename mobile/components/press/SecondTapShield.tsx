import { StyleSheet, View } from 'react-native';
import { useIsJustNew } from '#/hooks/useIsJustNew';

/** Stands last over what has come up under a finger, and takes the second of two taps, which was not meant for it. */
export function SecondTapShield({ isNew }: { isNew: boolean }) {
  const isUp = useIsJustNew(isNew ? 'new' : null);
  return isUp && <View style={StyleSheet.absoluteFill} />;
}
