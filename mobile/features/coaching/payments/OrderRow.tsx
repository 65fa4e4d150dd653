import { coachPlanStatus, priceLine } from '@corvanta/shared/src/coaching/practice/coachBillingStatus';
import type { CoachingPerson } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { PaymentOrder } from '@corvanta/shared/src/payments/PaymentRecords';
import { parseYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components/kit/Avatar';
import { ListItem } from '#/components/kit/ListItem';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { StatusWord } from '#/features/payments/StatusWord';
import { useToday } from '#/hooks/useToday';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

interface OrderRowProps {
  order: PaymentOrder;
  /** Whose it is, where orders of several people stand together. */
  client?: CoachingPerson | null | undefined;
  onPress?: (() => void) | undefined;
}

/** What somebody was asked to pay, and how that stands. */
export function OrderRow({ order, client, onPress }: OrderRowProps) {
  const { t, language } = useLocalization();
  const status = coachPlanStatus(order, parseYmd(useToday()), toDeviceLocale(language));
  const isChecked = order.payment === 'pending';
  const label = isChecked ? t('Processing') : t(status.label);
  const detail = !isChecked && status.detail ? t(status.detail) : null;
  const name = client?.displayName ?? (client === null ? t('Somebody who has left') : null);
  return (
    <ListItem
      {...(name
        ? { leading: <Avatar uri={client?.photoUrl} name={name} isNamed size={36} /> }
        : { icon: order.kind === 'SUBSCRIPTION' ? 'repeat-outline' : 'card-outline' })}
      title={name ?? order.title}
      subtitle={t(priceLine(order))}
      right={
        <View style={styles.end}>
          <StatusWord tone={isChecked ? 'neutral' : status.tone} label={label} />
          {detail && (
            <Text variant="caption" color="textTertiary" align="right">
              {detail}
            </Text>
          )}
        </View>
      }
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ end: { alignItems: 'flex-end', maxWidth: '45%', gap: spacing.xs } });
