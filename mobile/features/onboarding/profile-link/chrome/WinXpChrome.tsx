import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type ChromeProps, oldAddress } from './ChromeProps';
import { MinimizeButton } from './MinimizeButton';
import { WindowButton } from './WindowButton';

const SKY = ['#2F7DF6', '#0A52D6', '#0A46BD'] as const;
const LEAF = ['#7BD06B', '#2F9E2A'] as const;
const FONT = 'Tahoma, Verdana, Arial, sans-serif';

/** Blue as a summer sky over a green hill. */
export function WinXpChrome({
  host,
  handle,
  onGo,
  onMinimize,
}: ChromeProps & { onGo?: (() => void) | undefined }) {
  const { t } = useLocalization();
  return (
    <View style={styles.frame}>
      <LinearGradient colors={SKY} style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>{`@${handle} - Corvanta`}</Text>
        <MinimizeButton onPress={onMinimize} style={styles.button}>
          <View style={styles.line} />
        </MinimizeButton>
        <View style={styles.button}>
          <View style={styles.square} />
        </View>
        <View style={[styles.button, styles.close]}>
          <Text style={styles.cross}>×</Text>
        </View>
      </LinearGradient>
      <View style={styles.bar}>
        <Text style={styles.label}>{t('Address')}</Text>
        <Text numberOfLines={1} style={styles.address}>
          {oldAddress(host, handle)}
        </Text>
        <WindowButton
          onPress={onGo}
          label={t('Go')}
          hint={t('Opens the page in this window')}
          style={styles.goButton}
        >
          <LinearGradient colors={LEAF} style={styles.go}>
            <Text style={styles.arrow}>➜</Text>
          </LinearGradient>
          <Text style={styles.label}>{t('Go')}</Text>
        </WindowButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    borderWidth: 3,
    borderTopWidth: 0,
    borderColor: '#0A46BD',
  },
  title: { height: 30, flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: 6 },
  name: { flex: 1, fontFamily: FONT, fontSize: 13, fontWeight: '700', color: '#FFFFFF' },
  button: {
    width: 21,
    height: 21,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: '#FFFFFF',
    backgroundColor: '#3C81F3',
  },
  line: { width: 8, height: 3, marginTop: 8, backgroundColor: '#FFFFFF' },
  square: { width: 10, height: 9, borderWidth: 1, borderTopWidth: 3, borderColor: '#FFFFFF' },
  close: { backgroundColor: '#E0492A' },
  cross: { marginTop: -3, fontSize: 19, lineHeight: 21, fontWeight: '700', color: '#FFFFFF' },
  bar: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 6,
    backgroundColor: '#ECE9D8',
  },
  label: { fontFamily: FONT, fontSize: 12, color: '#2B2B2B' },
  address: {
    flex: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: '#7F9DB9',
    backgroundColor: '#FFFFFF',
    fontFamily: FONT,
    fontSize: 12,
    color: '#1A1A1A',
  },
  goButton: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  go: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  arrow: { fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
});
