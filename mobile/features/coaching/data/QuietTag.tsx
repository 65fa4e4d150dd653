import { DEMO_BADGE } from '@corvanta/shared/src/coaching/coachingCopy';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface QuietTagProps {
  label: string;
  accessibilityLabel?: string;
}

/** A word about somebody that needn't stand out. */
export function QuietTag({ label, accessibilityLabel = label }: QuietTagProps) {
  const { border } = useThemeColors();
  return (
    <View accessibilityLabel={accessibilityLabel} style={[styles.tag, { borderColor: border }]}>
      <Text variant="tabLabel" color="textTertiary">
        {label}
      </Text>
    </View>
  );
}

export function DemoBadge() {
  const { t } = useLocalization();
  return <QuietTag label={t(DEMO_BADGE)} accessibilityLabel={t('Demo client')} />;
}

const styles = StyleSheet.create({
  tag: { borderWidth: 1, borderRadius: 999, paddingHorizontal: 7, paddingVertical: 1 },
});
