import { StyleSheet, Text, View } from 'react-native';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RAISED, SUNKEN } from './bevel';
import { type ChromeProps, oldAddress } from './ChromeProps';
import { MinimizeButton } from './MinimizeButton';

const FONT = 'MS Sans Serif, Geneva, Arial, sans-serif';

/** Grey, and proud of it. */
export function Win95Chrome({ host, handle, onMinimize }: ChromeProps) {
  const { t } = useLocalization();
  return (
    <View style={[RAISED, styles.frame]}>
      <View style={styles.title}>
        <Text numberOfLines={1} style={styles.name}>{`@${handle}`}</Text>
        <MinimizeButton onPress={onMinimize} style={[RAISED, styles.button]}>
          <View style={styles.line} />
        </MinimizeButton>
        <View style={[RAISED, styles.button]}>
          <Text style={styles.cross}>×</Text>
        </View>
      </View>
      <View style={styles.bar}>
        <Text style={styles.label}>{t('Location:')}</Text>
        <Text numberOfLines={1} style={[SUNKEN, styles.address]}>
          {oldAddress(host, handle)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 3 },
  title: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 4,
    backgroundColor: '#000080',
  },
  name: { flex: 1, fontFamily: FONT, fontSize: 12, fontWeight: '700', color: '#FFFFFF' },
  button: { width: 18, height: 16, alignItems: 'center', justifyContent: 'center' },
  line: { width: 7, height: 2, marginTop: 6, backgroundColor: '#000000' },
  cross: { marginTop: -4, fontSize: 15, lineHeight: 16, fontWeight: '700', color: '#000000' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 5 },
  label: { fontFamily: FONT, fontSize: 12, color: '#000000' },
  address: {
    flex: 1,
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: '#FFFFFF',
    fontFamily: FONT,
    fontSize: 12,
    color: '#000000',
  },
});
