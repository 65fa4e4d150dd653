import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useStrapState } from '../heartRateState';
import { forgetHeartRateStrap, isBleHeartRateAvailable } from '../heartRateStrap';
import { ScanRows } from './ScanRows';
import { useHeartRateScan } from './useHeartRateScan';

/** The Bluetooth monitor: the connected one, or those nearby. */
export function HeartRateMonitorSection() {
  const { t } = useLocalization();
  const { status, deviceName, batteryPercent, message } = useStrapState();
  const scan = useHeartRateScan();
  const isConnected = status === 'connected';
  const problem = scan.hasFailed ? t('Could not scan for devices.') : message && t(message);
  return (
    <View>
      <MenuSection margin="mx-0" title={t('Bluetooth monitor')}>
        {isConnected && (
          <ListItem
            key="monitor"
            icon="bluetooth"
            iconColor="primary"
            title={deviceName ?? t('Heart rate monitor')}
            subtitle={
              batteryPercent === null
                ? t('Connected')
                : t('Connected · {percent}% battery', { percent: batteryPercent })
            }
          />
        )}
        {isConnected && (
          <ListItem
            key="forget"
            icon="close-circle-outline"
            title={t('Forget this monitor')}
            onPress={forgetHeartRateStrap}
          />
        )}
        {!isConnected && isBleHeartRateAvailable() && <ScanRows key="scan" scan={scan} status={status} />}
        {!isConnected && !isBleHeartRateAvailable() && (
          <ListItem
            key="missing"
            disabled
            icon="bluetooth"
            title={t('Not available in this build')}
            subtitle={t('Bluetooth needs the full app on a phone. The preview and most browsers have none.')}
          />
        )}
      </MenuSection>
      {!isConnected && problem && (
        <LiveRegion role="alert" style={styles.problem}>
          <Icon name="alert-circle" size={16} color="error" />
          <Text variant="caption" color="error" style={styles.text}>
            {problem}
          </Text>
        </LiveRegion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  problem: {
    flexDirection: 'row',
    gap: spacing.sm,
    marginTop: -spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.lg,
  },
  text: { flex: 1 },
});
