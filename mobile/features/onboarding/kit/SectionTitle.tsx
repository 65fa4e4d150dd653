import { StyleSheet, View } from 'react-native';
import { useAuroraSkin } from '#/components/aurora/auroraSkin';
import { RichText } from '#/components/text-renderers/RichText';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { OnboardingHeading } from './OnboardingHeading';

interface SectionTitleProps {
  /** "How long have you been **training**?" */
  title: string;
  subtitle?: string | undefined;
  /** For the marked words. */
  accentColor?: string | undefined;
}

/** A question, and what it is asked for. */
export function SectionTitle({ title, subtitle, accentColor }: SectionTitleProps) {
  const { primaryText, textSecondary } = useThemeColors();
  const accent = accentColor ?? primaryText;
  const isSkinned = useAuroraSkin();
  return (
    <View style={styles.block}>
      <OnboardingHeading
        key={title}
        text={title}
        accentColor={accent}
        style={isSkinned ? styles.skinned : undefined}
      />
      {subtitle ? (
        <RichText accentColor={accent} style={[styles.subtitle, { color: textSecondary }]}>
          {subtitle}
        </RichText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.xs, marginBottom: spacing.xl },
  skinned: { fontSize: 32, lineHeight: 38, fontWeight: '800', letterSpacing: -0.8 },
  subtitle: { fontSize: 15, lineHeight: 22 },
});
