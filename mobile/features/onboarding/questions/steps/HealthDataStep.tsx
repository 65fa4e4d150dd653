import { StyleSheet, View } from 'react-native';
import { LightButton } from '#/components/aurora/LightButton';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ZivFace } from '#/components/ziv/ZivFace';
import { HealthPermissionsContent } from '#/features/health/access/HealthPermissionsContent';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { healthPlatform } from '#/platform/health/health';
import { StyledCard } from '../../kit/StyledCard';

interface HealthDataStepProps {
  onContinue: () => void;
  onSkip: () => void;
}

/** Connects the phone's health platform, where there is one. Either way its content leads on. */
export function HealthDataStep(ways: HealthDataStepProps) {
  const { value, hasFailed } = useLoaded(healthPlatform.getSdkStatus);
  if (!value && !hasFailed) return null;
  if (value && value !== 'SDK_UNAVAILABLE') return <HealthPermissionsContent {...ways} />;
  return <NoHealthData onContinue={ways.onContinue} />;
}

function NoHealthData({ onContinue }: Pick<HealthDataStepProps, 'onContinue'>) {
  const { t } = useLocalization();
  return (
    <View style={styles.step}>
      <StyledCard style={styles.card}>
        <ZivFace face="phone" size={112} />
        <Text align="center">
          {t('There is no health data on this device. Open the app on your phone to connect it there.')}
        </Text>
      </StyledCard>
      <LightButton label={t('Continue')} onPress={onContinue} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, justifyContent: 'space-between', gap: spacing.xl },
  card: { alignItems: 'center', gap: spacing.md, padding: spacing.xl },
});
