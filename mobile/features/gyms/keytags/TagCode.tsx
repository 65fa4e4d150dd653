import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { StyleSheet, View } from 'react-native';
import { encodeLinearBarcode } from '#/components/codes/encodeLinearBarcode';
import { SvgBarcode } from '#/components/codes/SvgBarcode';
import { SvgQRCode } from '#/components/codes/SvgQRCode';

interface TagCodeProps {
  tag: GymTagCode;
  width: number;
  height: number;
  /** For scanners: a code whose bars would be too thin is laid along the longer side. */
  mayTurn?: boolean;
}

const QUIET_MODULES = 20;
const THINNEST_BAR = 1.8; // points: scanners at doors give up on thinner ones

/** A tag's code, dark on white in every theme, as large as the room allows. */
export function TagCode({ tag, width, height, mayTurn = false }: TagCodeProps) {
  const { data, format } = tag;
  if (format === 'qr') return <SvgQRCode value={data} size={Math.min(width, height)} />;
  const modules = (encodeLinearBarcode(data, format)?.length ?? 0) + QUIET_MODULES;
  if (!mayTurn || width / modules >= THINNEST_BAR || height <= width) {
    return <SvgBarcode value={data} format={format} width={width} height={mayTurn ? width / 2 : height} />;
  }
  return (
    <View style={[styles.turned, { width, height }]}>
      <SvgBarcode
        value={data}
        format={format}
        width={height}
        height={width * 0.7}
        style={{ transform: [{ rotate: '90deg' }] }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ turned: { alignItems: 'center', justifyContent: 'center' } });
