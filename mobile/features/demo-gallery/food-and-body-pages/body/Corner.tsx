import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { usePageAccent } from '../../page-kit/pageAccent';

type CornerPlace = 'tl' | 'tr' | 'bl' | 'br';

const LINE = 2;
const ROUND = 8;
const INSET = 20;

const PLACES: Readonly<Record<CornerPlace, ViewStyle>> = {
  tl: { top: INSET, left: INSET, borderTopWidth: LINE, borderLeftWidth: LINE, borderTopLeftRadius: ROUND },
  tr: { top: INSET, right: INSET, borderTopWidth: LINE, borderRightWidth: LINE, borderTopRightRadius: ROUND },
  bl: {
    bottom: INSET,
    left: INSET,
    borderBottomWidth: LINE,
    borderLeftWidth: LINE,
    borderBottomLeftRadius: ROUND,
  },
  br: {
    bottom: INSET,
    right: INSET,
    borderBottomWidth: LINE,
    borderRightWidth: LINE,
    borderBottomRightRadius: ROUND,
  },
};

/** One corner of a camera's viewfinder. */
export function Corner({ corner }: { corner: CornerPlace }) {
  const { ink } = usePageAccent();
  return <View style={[styles.corner, { borderColor: colorWithOpacity(ink, 0.75) }, PLACES[corner]]} />;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', width: 26, height: 26, pointerEvents: 'none' },
});
