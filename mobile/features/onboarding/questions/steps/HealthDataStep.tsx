import { StyleSheet } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ZivFace } from '#/components/ziv/ZivFace';
import { HealthPermissionsContent } from '#/features/health/access/HealthPermissionsContent';
import { useLoaded } from '#/hooks/useLoaded';
import { useLocalization } from '#/lib/localization/useLocalization';
import { healthPlatform } from '#/platform/health/health';
import { StyledCard } from '../../kit/StyledCard';

/** Connects the phone's health platform, where there is one. */
export function HealthDataStep() {
  const { value, hasFailed } = useLoaded(healthPlatform.getSdkStatus);
  if (!value && !hasFailed) return null;
  if (value && value !== 'SDK_UNAVAILABLE') return <HealthPermissionsContent isStep />;
  return <NoHealthData />;
}

function NoHealthData() {
  const { t } = useLocalization();
  return (
    <StyledCard style={styles.card}>
      <ZivFace face="phone" size={112} />
      <Text align="center">
        {t('There is no health data on this device. Open the app on your phone to connect it there.')}
      </Text>
    </StyledCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md, padding: spacing.xl },
});
