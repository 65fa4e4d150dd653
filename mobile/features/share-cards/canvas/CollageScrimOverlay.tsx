import type { CollageScrim } from '@corvanta/shared/src/share-cards/collages/collageDesigns';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

/** Darkens a collage where something is written on it. */
export const CollageScrimOverlay = ({ scrim }: { scrim: CollageScrim }) =>
  scrim !== 'none' && (
    <View style={styles.scrim}>
      {scrim !== 'bottom' && (
        <LinearGradient
          colors={['rgba(0,0,0,0.62)', 'rgba(0,0,0,0.22)', 'rgba(0,0,0,0)']}
          locations={[0, 0.16, 0.34]}
          style={StyleSheet.absoluteFill}
        />
      )}
      {scrim !== 'top' && (
        <LinearGradient
          colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.38)', 'rgba(0,0,0,0.86)']}
          locations={[0.46, 0.7, 1]}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );

const styles = StyleSheet.create({ scrim: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
