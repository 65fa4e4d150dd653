import { removeGarminPush } from '@corvanta/shared/src/api/client/removeGarminPush.generated';
import type { GarminPush } from '@corvanta/shared/src/health/GarminSend';
import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage, passIfGone } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { garminDayLabel } from './garminLabels';
import { TextAction } from './TextAction';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface EarlierSendsProps {
  pushes: readonly GarminPush[];
  /** Reads again what is on the watch. */
  onRemoved: () => Promise<unknown>;
}

/** What of it is on the watch already, and the way to take it off there. */
export function EarlierSends({ pushes, onRemoved }: EarlierSendsProps) {
  const { t } = useLocalization();
  const { guard, isBusy: isRemoving } = useSubmitGuard();
  const { showAlert, alertProps } = useAlertDialog();
  const day = latestSendDay(pushes);

  const remove = () =>
    guard(async () => {
      try {
        for (const { garminPushId } of pushes) await removeOne(garminPushId);
      } catch (failure) {
        showAlert({
          title: t('It could not be removed'),
          description: getErrorMessage(failure),
        });
      }
      await onRemoved().catch(reportUnexpected);
    });
  return (
    <>
      {day && (
        <View style={styles.line}>
          <Text color="textSecondary" style={styles.text}>
            {pushes.length > 1
              ? t('{count} were sent, the last on {day}', { count: pushes.length, day })
              : t('Sent on {day}', { day })}
          </Text>
          <TextAction label={t('Remove')} color="error" disabled={isRemoving} onPress={remove} />
        </View>
      )}
      <AlertDialog {...alertProps} />
    </>
  );
}

/** Null when nothing was sent. */
export function latestSendDay(pushes: readonly GarminPush[]): string | null {
  const latest = pushes
    .map(({ pushedAt }) => pushedAt)
    .toSorted()
    .at(-1);
  return latest === undefined ? null : garminDayLabel(toLocalYmd(new Date(latest)));
}

/** What is gone already, perhaps from another device, needs no removal. */
const removeOne = (garminPushId: string) => removeGarminPush(garminPushId, { once: {} }).catch(passIfGone);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: { flex: 1 },
});
