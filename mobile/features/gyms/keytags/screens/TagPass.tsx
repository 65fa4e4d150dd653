import type { GymTagCode } from '@corvanta/shared/src/gyms/MemberGym';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { GymLook } from '../../marks/gymLook';
import { GymMark } from '../../marks/GymMark';
import { KeytagMark } from '../KeytagMark';
import { TagCode } from '../TagCode';

interface TagPassProps {
  tag: GymTagCode & { name: string; look?: GymLook };
  onPress: () => void;
}

const QR_SIDE = 96;
const BARS_HEIGHT = 64;

/** A tag as a pass in a wallet. One that a gym has given has the gym's colours. */
export function TagPass({ tag, onPress }: TagPassProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const [width, onLayout] = useShownWidth();
  const { look, name, format } = tag;
  const isQr = format === 'qr';
  const ink = look?.onAccent ?? colors.text;
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t('Show the tag of {gym}', { gym: name })}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.pass,
        isQr && styles.beside,
        {
          borderRadius: themeShape.radii.lg,
          backgroundColor: look?.accent ?? colors.card,
          borderColor: colors.borderLight,
        },
      ]}
    >
      <View style={styles.head}>
        {look ? (
          <GymMark {...look} accent={look.onAccent} onAccent={look.accent} size={36} />
        ) : (
          <KeytagMark tag={tag} size={28} />
        )}
        <Text variant="h4" role="none" color={ink} numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </View>
      <View aria-hidden onLayout={onLayout} style={[styles.code, isQr ? styles.qr : styles.bars]}>
        {isQr ? (
          <TagCode tag={tag} width={QR_SIDE} height={QR_SIDE} />
        ) : (
          width > 0 && <TagCode tag={tag} width={width - 2 * spacing.sm} height={BARS_HEIGHT} />
        )}
      </View>
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  pass: { padding: spacing.lg, gap: spacing.lg, borderWidth: 1 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  head: { flexShrink: 1, flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
  code: { backgroundColor: '#ffffff', borderRadius: 12, overflow: 'hidden', alignItems: 'center' },
  qr: { width: QR_SIDE },
  bars: { minHeight: BARS_HEIGHT + 2 * spacing.sm, paddingVertical: spacing.sm },
});
