import type { RecoveryActivity } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { Image } from '../image/Image';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { recoveryZivUrl } from './recoveryZivUrl';

interface RecoveryZivArtProps {
  activity: RecoveryActivity;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The assistant shows how it is done. The activity's name stands beside it, so screen readers skip it. */
export const RecoveryZivArt = memo(function RecoveryZivArt({ activity, size, style }: RecoveryZivArtProps) {
  const address = recoveryZivUrl(activity);
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }, style]}>
      <Image
        source={{ uri: address, cacheKey: address }}
        contentFit="contain"
        contentPosition="bottom"
        cachePolicy="disk"
        transition={220}
        accessibilityIgnoresInvertColors
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
});

const styles = StyleSheet.create({ box: { pointerEvents: 'none' } });
