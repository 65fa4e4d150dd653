/*
 * Lays the workspace tiles out in a row and picks one size for them, so that they fit the hero's
 * width. Each tile then raises itself into the arch.
 */
import { StyleSheet, View } from 'react-native';
import { useHeroSize } from '../../page-kit/heroSize';
import { HeroTile } from './HeroTile';
import { WORKSPACES } from './workspaces.table';

const GAP = 8;
const LARGEST = 64;

/** The app's workspaces in an arch. */
export function OneAppHero() {
  const { width } = useHeroSize();
  // With six workspaces and a width of 390, floor(358 / 6 - 8) gives 51. From 464 on, the cap of
  // 64 holds.
  const size = Math.min(LARGEST, Math.floor((width - 32) / WORKSPACES.length - GAP));
  return (
    <View aria-hidden style={styles.arch}>
      {WORKSPACES.map(({ key }, index) => (
        <HeroTile key={key} workspace={key} index={index} count={WORKSPACES.length} size={size} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ arch: { flexDirection: 'row', gap: GAP, paddingTop: 40 } });
