import { updateSquadSettings } from '@corvanta/shared/src/api/client/updateSquadSettings.generated';
import { squadSettingsNotifyLevelEnum as levels } from '@corvanta/shared/src/api/valueSets/squadSettingsNotifyLevelEnum.generated';
import type { SquadSettings } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Bone } from '#/components/kit/Bone';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { getChatNotifications } from '#/lib/notifications/arrivingMessages';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { coachStanding } from '#/features/chat/store/coachStanding';
import { useGetSquadSettings } from '#/lib/api/hooks/useGetSquadSettings.generated';
import { useLocalization } from '#/lib/localization/useLocalization';

interface SquadSettingsSheetProps {
  squadId: string;
  visible: boolean;
  onClose: () => void;
}

/** Whether the person leads a squad as its coach. */
export const useCoachesSquad = (squadId: string) => coachStanding.use().coachSquadIds.includes(squadId);

/** What somebody wants to hear of a squad, and who writes in its chat. */
export function SquadSettingsSheet({ squadId, visible, onClose }: SquadSettingsSheetProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetSquadSettings(squadId, { shouldFetch: visible });
  const isCoach = useCoachesSquad(squadId);
  const change = async (changes: Partial<SquadSettings>) => {
    if (!data) return;
    try {
      await mutate(updateSquadSettings(squadId, changes), {
        optimisticData: { ...data, data: { ...data.data, ...changes } },
        revalidate: false,
      });
      void getChatNotifications().refreshConversations().catch(reportUnexpected); // they know it as well
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('The setting could not be saved'), t('Please try again.'));
    }
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={isCoach ? t('Settings') : t('Notifications')}
      showCloseButton
    >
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
            onChange={(notifyLevel) =>
              void change({ notifyLevel: notifyLevel as SquadSettings['notifyLevel'] })
            }
          />
        ) : (
          <Bone height={44} borderRadius={12} />
        )}
        <Text variant="bodySmall" color="textSecondary">
          {t('Only you see this. Others choose for themselves.')}
        </Text>
        {isCoach && data && (
          <SettingsSwitchRow
            title={t('Only I write in the chat')}
            description={t('Everybody else reads along, and can react.')}
            value={data.data.onlyCoachPosts}
            onValueChange={(onlyCoachPosts) => void change({ onlyCoachPosts })}
            paddingHorizontal={0}
          />
        )}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ settings: { gap: spacing.md, padding: spacing.lg } });
