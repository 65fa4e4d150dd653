import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { useHeroSize } from '../../page-kit/heroSize';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Corner } from './Corner';

const ROW = 34;
const BODY_HEIGHT = 210;
const SHOWN = ['ANTERIOR_DELTOID', 'LATERAL_DELTOID', 'QUADRICEPS', 'LATISSIMUS_DORSI'];

/** A body in a viewfinder. */
export function ScanHero() {
  const { accent } = usePageAccent();
  const { height } = useHeroSize();
  const rows = Math.max(1, Math.floor(height / ROW));
  const muscles = SHOWN.map((muscleCode) => ({
    muscleCode,
    isPrimary: true,
    opacityValue: 0.7,
    fillColor: accent,
    outlineColor: accent,
  }));
  return (
    <View aria-hidden style={styles.finder}>
      <View style={styles.grid}>
        {Array.from({ length: rows }, (_, row) => (
          <View key={row} style={[styles.row, { borderColor: colorWithOpacity(accent, 0.18) }]} />
        ))}
      </View>
      <MuscleDiagram muscles={muscles} height={BODY_HEIGHT} />
      <Corner corner="tl" />
      <Corner corner="tr" />
      <Corner corner="bl" />
      <Corner corner="br" />
    </View>
  );
}

const styles = StyleSheet.create({
  finder: {
    alignSelf: 'stretch',
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 28,
    // The way back stands above the upper corners.
    marginTop: 44,
  },
  grid: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: { flex: 1, borderBottomWidth: StyleSheet.hairlineWidth },
});
