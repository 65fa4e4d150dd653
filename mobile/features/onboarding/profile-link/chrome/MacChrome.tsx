import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import type { ChromeProps } from './ChromeProps';
import { MinimizeButton } from './MinimizeButton';

const STRIPES = ['#F7F7F7', '#DADADA'] as const;
const FONT = 'Lucida Grande, Helvetica, Arial, sans-serif';

/** Brushed, with three drops of glass. */
export const MacChrome = ({ host, handle, onMinimize }: ChromeProps) => (
  <View style={styles.frame}>
    <LinearGradient colors={STRIPES} style={styles.title}>
      <View style={[styles.drop, { backgroundColor: '#FF5F57' }]} />
      <MinimizeButton onPress={onMinimize} style={[styles.drop, { backgroundColor: '#FEBC2E' }]} />
      <View style={[styles.drop, { backgroundColor: '#28C840' }]} />
      <Text numberOfLines={1} style={styles.name}>{`@${handle}`}</Text>
    </LinearGradient>
    <View style={styles.bar}>
      <Text numberOfLines={1} style={styles.address}>{`${host}/@${handle}`}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { borderRadius: 10, overflow: 'hidden', borderWidth: 1, borderColor: '#9B9B9B' },
  title: { height: 28, flexDirection: 'row', alignItems: 'center', gap: 7, paddingHorizontal: 10 },
  drop: { width: 13, height: 13, borderRadius: 7, borderWidth: 1, borderColor: 'rgba(0,0,0,0.2)' },
  name: { flex: 1, marginRight: 54, textAlign: 'center', fontFamily: FONT, fontSize: 12, color: '#3C3C3C' },
  bar: { padding: 6, backgroundColor: '#CFCFCF' },
  address: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: '#8E8E8E',
    backgroundColor: '#FFFFFF',
    fontFamily: FONT,
    fontSize: 12,
    color: '#222222',
  },
});
