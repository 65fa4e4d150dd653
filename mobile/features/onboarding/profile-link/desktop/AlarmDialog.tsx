import { StyleSheet, Text, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { PressTarget } from '#/components/press/PressTarget';
import { useLocalization } from '#/lib/localization/useLocalization';
import { RAISED } from '../chrome/bevel';

interface AlarmDialogProps {
  title: string;
  body: string;
  onClose: () => void;
}

const FONT = 'MS Sans Serif, Geneva, Arial, sans-serif';

/** A box of the kind that nobody ever read. */
export function AlarmDialog({ title, body, onClose }: AlarmDialogProps) {
  const { t } = useLocalization();
  return (
    <LiveRegion role="alert" style={[RAISED, styles.box]}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.message}>
        <Text aria-hidden style={styles.sign}>
          ⚠️
        </Text>
        <Text style={styles.body}>{body}</Text>
      </View>
      <PressTarget accessibilityRole="button" hitSlop={8} onPress={onClose} style={[RAISED, styles.button]}>
        <Text style={styles.body}>{t('Sorry')}</Text>
      </PressTarget>
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  box: { width: '88%', maxWidth: 320, padding: 3 },
  title: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: '#000080',
    fontFamily: FONT,
    fontSize: 12,
    fontWeight: '700',
    color: '#FFFFFF',
  },
  message: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  sign: { fontSize: 24 },
  body: { flexShrink: 1, fontFamily: FONT, fontSize: 12, lineHeight: 16, color: '#000000' },
  button: { alignSelf: 'center', marginBottom: 8, paddingHorizontal: 22, paddingVertical: 4 },
});
