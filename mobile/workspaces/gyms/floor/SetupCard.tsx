import { setupLine } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { OrgSetup } from '@corvanta/shared/src/gyms/OrgDetail';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '#/components/feedback/ProgressRing';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetOrg } from '#/lib/api/hooks/useGetOrg.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { OwnerSectionProps } from '../OwnerSectionProps';
import { PaymentsSheet } from '../payments/PaymentsSheet';

interface Step {
  key: keyof OrgSetup;
  title: Phrase;
  detail: Phrase;
  /** Where it is done. */
  section: Parameters<OwnerSectionProps['onOpenSection']>[0];
}

const STEPS: readonly Step[] = [
  {
    key: 'logo',
    title: phrase('Your logo'),
    detail: phrase('Members see it on their Today.'),
    section: 'settings',
  },
  {
    key: 'firstClass',
    title: phrase('Your first class'),
    detail: phrase('Put it on the timetable, and people can book.'),
    section: 'classes',
  },
  {
    key: 'team',
    title: phrase('Your team'),
    detail: phrase('Invite a coach, or somebody for the desk.'),
    section: 'team',
  },
  {
    key: 'members',
    title: phrase('Your members'),
    detail: phrase('Invite them, or sign up whoever walks in.'),
    section: 'members',
  },
  {
    key: 'payments',
    title: phrase('Payments'),
    detail: phrase('Let members pay by card in the app.'),
    section: 'payments',
  },
];

/** How far a new gym has come. Gone once all is done. */
export function SetupCard({ org, onOpenSection }: OwnerSectionProps) {
  const { t } = useLocalization();
  const setup = useGetOrg(org.orgId).data?.data.setup;
  const { primaryButton } = useThemeColors();
  const [isOpen, setOpen] = useState(false);
  const [isPaymentsOpen, setPaymentsOpen] = useState(false);
  const next = useRef<Step['section'] | null>(null);
  if (!setup) return null;
  const steps = STEPS.map((step) => ({ ...step, done: setup[step.key] }));
  const doneCount = steps.filter(({ done }) => done).length;
  if (doneCount === steps.length && !isOpen && !isPaymentsOpen) return null;
  return (
    <>
      <Card padding="px-4 py-3" onPress={() => setOpen(true)} style={styles.card}>
        <ProgressRing size={36} stroke={5} progress={doneCount / steps.length} color={primaryButton} />
        <View style={styles.texts}>
          <Text variant="label">{t('Set up your gym')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t(setupLine(steps))}
          </Text>
        </View>
        <Icon name="chevron-forward" size={18} color="textTertiary" />
      </Card>
      <BottomSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        onClosed={() => {
          const section = next.current;
          next.current = null;
          if (section === 'payments') setPaymentsOpen(true);
          else if (section) onOpenSection(section);
        }}
        title={t('Set up your gym')}
        showCloseButton
      >
        <View style={styles.steps}>
          {steps.map((step, place) => (
            <View key={step.key}>
              {place > 0 && <Separator />}
              <StepRow
                {...step}
                onPress={() => {
                  next.current = step.section;
                  setOpen(false);
                }}
              />
            </View>
          ))}
        </View>
      </BottomSheet>
      <PaymentsSheet
        org={org}
        visible={isPaymentsOpen}
        onClose={() => setPaymentsOpen(false)}
        onPastDue={() => onOpenSection('members')}
        onMember={() => onOpenSection('members')}
      />
    </>
  );
}

function StepRow({ title, detail, done, onPress }: Step & { done: boolean; onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={done ? t('{title}. Done', { title }) : t('{title}. {detail}', { title, detail })}
      accessibilityState={{ disabled: done }}
      disabled={done}
      haptic="selection"
      onPress={onPress}
      style={styles.step}
    >
      <Icon
        name={done ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={done ? 'success' : 'textSecondary'}
      />
      <View style={styles.texts}>
        <Text variant="label" color={done ? 'textTertiary' : 'text'} style={done && styles.done}>
          {t(title)}
        </Text>
        {!done && (
          <Text variant="bodySmall" color="textSecondary">
            {t(detail)}
          </Text>
        )}
      </View>
      {!done && <Icon name="chevron-forward" size={18} color="textTertiary" />}
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  steps: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  step: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: spacing.sm,
  },
  done: { textDecorationLine: 'line-through' },
});
