import { updateOrgMember } from '@corvanta/shared/src/api/client/updateOrgMember.generated';
import { updateOrgMemberPass } from '@corvanta/shared/src/api/client/updateOrgMemberPass.generated';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import { membershipLine, passExpiryLine } from '@corvanta/shared/src/gyms/offers/holdingsWords';
import { planChangeLine } from '@corvanta/shared/src/gyms/offers/planChangeWords';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { bookedAhead, hasClassParts, lastClasses } from '@corvanta/shared/src/gyms/classes/memberClasses';
import type { MemberFile } from '@corvanta/shared/src/gyms/members/MemberFile';
import type { MemberGymPass } from '@corvanta/shared/src/gyms/MemberGym';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import { ClassList } from './ClassList';
import type { FileView } from './fileParts';

interface MemberClassesCardProps {
  org: LiveOrg;
  file: MemberFile;
  /** The viewer puts members on plans. */
  canSell: boolean;
  /** The viewer gives passes and takes them back. */
  canGive: boolean;
  onOpen: (view: FileView) => void;
}

/** What a member books classes with, and where they have been. */
export function MemberClassesCard({ org, file, canSell, canGive, onOpen }: MemberClassesCardProps) {
  const { t } = useLocalization();
  const [asked, setAsked] = useState<MemberGymPass | 'plan' | null>(null);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, problem } = useGymWrite();
  const { classes } = file;
  // Where classes need no plan, this is still the place to give one.
  if (!hasClassParts(classes) && !canSell) return null;
  const { membership, passes, recent, today } = classes;
  const ahead = bookedAhead(recent, today);
  const past = lastClasses(recent, today);
  const name = firstNameOf(file.name);
  const isPlan = asked === 'plan';
  // The gym has given it to somebody who has the app, and whose card isn't charged for it.
  const isOnlyGiven =
    membership?.good &&
    file.userId &&
    (!file.charged ||
      (file.monthlyPriceCents != null && !file.charged.agreed.some(({ planId }) => planId === file.planId)));

  const takeBackPass = (pass: MemberGymPass) =>
    write(
      () => updateOrgMemberPass(org.orgId, file.memberId, pass.passId, { void: true }),
      t('Couldn’t take that pass back. Try again.'),
      async () => {
        haptics.selection();
        toast.success(t('{name} taken back', { name: pass.name }));
        await refresh();
      },
    );
  const clearPlan = () =>
    write(
      () => updateOrgMember(org.orgId, file.memberId, { clearPlan: true }),
      t('Couldn’t take them off the plan. Try again.'),
      async () => {
        haptics.selection();
        toast.success(t('{name} is off their plan', { name }));
        await refresh();
      },
    );
  const confirm = () => {
    setAsked(null);
    if (asked === 'plan') void clearPlan();
    else if (asked) void takeBackPass(asked);
  };

  return (
    <Section title={t('Classes and passes')}>
      <Card style={styles.card}>
        {membership && (
          <Holding
            name={membership.name ?? t('Membership')}
            line={t(membershipLine(membership))}
            removeLabel={canSell ? t('Take {name} off their plan', { name }) : undefined}
            onRemove={() => setAsked('plan')}
          />
        )}
        {isOnlyGiven && (
          <Text variant="bodySmall" color="textSecondary">
            {t(
              planChangeLine(file.membershipStatus === 'CANCELLED' ? null : file.charged, {
                planId: file.planId,
                priceCents: file.monthlyPriceCents ?? null,
              }),
            )}
          </Text>
        )}
        {passes.map((pass) => (
          <Holding
            key={pass.passId}
            name={pass.name}
            line={[
              pass.left != null &&
                t(pass.left === 1 ? '{count} class left' : '{count} classes left', { count: pass.left }),
              t(passExpiryLine(pass)),
            ]
              .filter(Boolean)
              .join(' · ')}
            removeLabel={
              canGive && (pass.status === 'ACTIVE' || pass.status === 'UPCOMING')
                ? t('Take back {pass}', { pass: pass.name })
                : undefined
            }
            onRemove={() => setAsked(pass)}
          />
        ))}
        {!membership && passes.length === 0 && (
          <Text color="textSecondary">{t('No membership and no pass yet.')}</Text>
        )}
        {(canGive || canSell) && (
          <View style={styles.buttons}>
            {canGive && (
              <Button flex={1} variant="secondary" title={t('Give a pass')} onPress={() => onOpen('pass')} />
            )}
            {canSell && (
              <Button
                flex={1}
                variant="secondary"
                title={membership ? t('Change plan') : t('Put on a plan')}
                onPress={() => onOpen('plan')}
              />
            )}
          </View>
        )}
        <ProblemLine text={problem} />
        {ahead.length > 0 && <ClassList title={t('Coming up')} bookings={ahead} />}
        {past.length > 0 && <ClassList title={t('Last classes')} bookings={past} />}
      </Card>
      <ConfirmDialog
        open={asked !== null && !isBusy}
        title={
          isPlan
            ? t('Take {name} off their plan?', { name })
            : t('Take back {pass}?', { pass: isPlan || !asked ? '' : asked.name })
        }
        description={
          isPlan
            ? file.charged
              ? t('They can’t book with it any more, and their card isn’t charged again.')
              : t('They can’t book with it any more. No payment changes.')
            : t('What is left on it is gone. No payment changes.')
        }
        confirmText={isPlan ? t('Take off') : t('Take back')}
        destructive
        onConfirm={confirm}
        onClose={() => setAsked(null)}
      />
    </Section>
  );
}

interface HoldingProps {
  name: string;
  line: string;
  /** Names the button. Without it there is none. */
  removeLabel: string | undefined;
  onRemove: () => void;
}

const Holding = ({ name, line, removeLabel, onRemove }: HoldingProps) => (
  <View style={styles.holding}>
    <Icon name="ticket-outline" size={20} color="textSecondary" />
    <View style={styles.texts}>
      <Text variant="label" numberOfLines={1}>
        {name}
      </Text>
      <Text variant="caption" color="textSecondary">
        {line}
      </Text>
    </View>
    {removeLabel && (
      <IconHitboxButton accessibilityLabel={removeLabel} onPress={onRemove}>
        <Icon name="close" size={18} color="textTertiary" />
      </IconHitboxButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  holding: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
