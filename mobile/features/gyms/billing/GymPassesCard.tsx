import { holdingsLine, membershipLine, passExpiryLine } from '@corvanta/shared/src/gyms/offers/holdingsWords';
import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { policyLines } from '@corvanta/shared/src/gyms/classes/bookingRuleWords';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymSectionTitle } from '../marks/GymSectionTitle';
import { Figure } from '../marks/Figure';

/** With what a member can book here, and by which rules. */
export function GymPassesCard({ gym: { passes: holdings, rules } }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const { usePasses, membership, passes } = holdings;
  const line = holdingsLine(holdings);
  const rows = [
    ...(membership
      ? [
          {
            key: 'membership',
            name: membership.name ?? t('Membership'),
            line: membershipLine(membership),
            isOff: !membership.good,
            left: membership.good && !membership.unlimited ? (membership.left ?? 0) : null,
          },
        ]
      : []),
    ...passes.map((pass) => ({
      key: pass.passId,
      name: pass.name,
      line: passExpiryLine(pass),
      isOff: pass.status !== 'ACTIVE' && pass.status !== 'UPCOMING',
      left: pass.classesTotal == null ? null : (pass.left ?? 0),
    })),
  ].toSorted((a, b) => Number(a.isOff) - Number(b.isOff));
  return (
    <>
      {usePasses && (
        <>
          <GymSectionTitle title={t('Your passes')} detail={line ? t(line) : undefined} />
          {rows.length > 0 && (
            <Card padding="px-4 py-0">
              {rows.map((row, index) => (
                <Fragment key={row.key}>
                  {index > 0 && <Separator />}
                  <View style={[styles.row, row.isOff && styles.off]}>
                    <View style={styles.texts}>
                      <Text variant="label">{row.name}</Text>
                      <Text variant="bodySmall" color="textSecondary">
                        {t(row.line)}
                      </Text>
                    </View>
                    {row.left !== null && <Figure align="right" value={String(row.left)} label={t('left')} />}
                  </View>
                </Fragment>
              ))}
            </Card>
          )}
        </>
      )}
      <Rules lines={policyLines(rules).map((one) => t(one))} />
    </>
  );
}

function Rules({ lines }: { lines: readonly string[] }) {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  return (
    <Card padding="px-4 py-0">
      <PressableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        haptic="selection"
        onPress={() => setOpen(!isOpen)}
        style={styles.rules}
      >
        <Text variant="label" style={styles.texts}>
          {t('How booking works here')}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color="textTertiary" />
      </PressableOpacity>
      {isOpen && (
        <View style={styles.lines}>
          {lines.map((line) => (
            <Text key={line} color="textSecondary">
              {line}
            </Text>
          ))}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 64,
    paddingVertical: spacing.md,
  },
  off: { opacity: 0.55 },
  texts: { flex: 1, gap: 2 },
  rules: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  lines: { gap: spacing.sm, paddingBottom: spacing.lg },
});
