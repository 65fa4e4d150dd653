import { updateSquadSettings } from '@corvanta/shared/src/api/client/updateSquadSettings.generated';
import { squadSettingsNotifyLevelEnum as levels } from '@corvanta/shared/src/api/valueSets/squadSettingsNotifyLevelEnum.generated';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Bone } from '#/components/kit/Bone';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { getChatNotifications } from '#/lib/notifications/arrivingMessages';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useGetSquadSettings } from '#/lib/api/hooks/useGetSquadSettings.generated';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SquadSettingsSheetProps {
  squadId: string;
  visible: boolean;
  onClose: () => void;
}

/** What somebody wants to hear of a squad. */
export function SquadSettingsSheet({ squadId, visible, onClose }: SquadSettingsSheetProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetSquadSettings(squadId, { shouldFetch: visible });
  const choose = async (notifyLevel: string) => {
    if (!data) return;
    const settings = { ...data.data, notifyLevel: notifyLevel as keyof typeof levels };
    try {
      await mutate(updateSquadSettings(squadId, { notifyLevel }), {
        optimisticData: { ...data, data: settings },
        revalidate: false,
      });
      void getChatNotifications().refreshConversations().catch(reportUnexpected); // they know it as well
    } catch {
      toast.error(t('The setting could not be saved'), t('Please try again.'));
    }
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Notifications')} showCloseButton>
      <View style={styles.settings}>
        {error && !data ? (
          <ErrorState onRetry={() => void mutate()} />
        ) : data ? (
          <SegmentedControl
            items={[
              { value: levels.ALL, label: t('Everything') },
              { value: levels.MENTIONS, label: t('Mentions') },
              { value: levels.NONE, label: t('Nothing') },
            ]}
            value={data.data.notifyLevel}
            onChange={(value) => void choose(value)}
          />
        ) : (
          <Bone height={44} borderRadius={12} />
        )}
        <Text variant="bodySmall" color="textSecondary">
          {t('Only you see this. Others choose for themselves.')}
        </Text>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ settings: { gap: spacing.md, padding: spacing.lg } });
