import { ActivityIndicator, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { HeartRateSourceState } from '../heartRateState';
import type { useHeartRateScan } from './useHeartRateScan';

interface ScanRowsProps {
  scan: ReturnType<typeof useHeartRateScan>;
  status: HeartRateSourceState['status'];
}

export function ScanRows({ scan: { found, isScanning, scan, connect }, status }: ScanRowsProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  const isConnecting = status === 'searching';
  return (
    <View>
      {found.map((monitor) => (
        <ListItem
          key={monitor.id}
          icon="heart-outline"
          title={monitor.name ?? t('Heart rate monitor')}
          subtitle={t('Tap to connect')}
          disabled={isConnecting}
          onPress={() => connect(monitor)}
        />
      ))}
      <ListItem
        icon="bluetooth"
        title={
          isConnecting ? t('Connecting …') : isScanning ? t('Looking for monitors …') : t('Find a monitor')
        }
        subtitle={t('Put the strap on: it wakes up on your skin')}
        disabled={isConnecting || isScanning}
        right={(isConnecting || isScanning) && <ActivityIndicator size="small" color={primary} />}
        onPress={scan}
      />
    </View>
  );
}
