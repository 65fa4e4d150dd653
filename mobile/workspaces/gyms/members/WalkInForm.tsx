/*
 * Takes the details of somebody at the desk and adds them to the gym as a member. The fields live
 * in a draft kept per gym, and the plan and coach pickers fold open one at a time. Signing up
 * builds a record without the empty fields, sends it through a submit guard and reads the answer,
 * which can turn a person down even though the request itself went through. Once a member has been
 * added, the draft is forgotten, the sheet left and the gym's data refreshed; a failure leaves the
 * fields as typed.
 */
import { isEmailAddress } from '@corvanta/shared/src/account/contact';
import { addOrgMembers } from '@corvanta/shared/src/api/client/addOrgMembers.generated';
import type { GymMembershipStatusEnum } from '@corvanta/shared/src/api/valueSets/gymMembershipStatusEnum.generated';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { WalkIn } from '@corvanta/shared/src/gyms/members/MemberFile';
import type { ScheduleCoach } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { MEMBERSHIP_LABELS } from '@corvanta/shared/src/gyms/members/rosterWording';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { Chip } from '#/components/inputs/Chip';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingRow } from '#/components/kit/SettingRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLeaveSheet } from '#/components/sheet/sheetContexts';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useGetGymPlans } from '#/lib/api/hooks/useGetGymPlans.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipChoice } from '../data/ChipChoice';
import { useRefreshOrg } from '../data/useRefreshOrg';
import { SheetForm } from '../form/SheetForm';
import { CoachChoice } from './CoachChoice';

interface WalkInFormProps {
  org: LiveOrg;
  /**
   * An empty list hides the coach row altogether.
   */
  coaches: readonly ScheduleCoach[];
}

/**
 * The choices offered at sign-up. The start value in START has to be one of them, or no chip would
 * be marked at first.
 */
const STANDINGS: readonly GymMembershipStatusEnum[] = ['ACTIVE', 'TRIAL'];

/**
 * The plan is held by its name and not its id, and an empty name means no plan. The casts widen
 * the two choices, which would otherwise be typed too narrowly to take another standing or a
 * coach's id.
 */
const START = {
  name: '',
  phone: '',
  email: '',
  tierName: '',
  membershipStatus: 'ACTIVE' as GymMembershipStatusEnum,
  coachStaffId: null as string | null,
};

/** Signs up somebody who stands at the desk. A name is enough. */
export function WalkInForm({ org, coaches }: WalkInFormProps) {
  const { t } = useLocalization();
  const leave = useLeaveSheet();
  const { fields, change, forget, draftId } = useDraft(`walkIn:${org.orgId}`, START);
  // What remains in texts is name, phone, email and tierName, all of them strings. The type helper
  // below relies on that, so a new field that isn't text has to be taken out here as well.
  const { membershipStatus, coachStaffId, ...texts } = fields;
  // One value serves both rows, so opening the coach picker folds the plan picker, and null means
  // both are folded.
  const [open, setOpen] = useState<'plan' | 'coach' | null>(null);
  // Empty while the plans load and when loading fails. The plan row still opens then, only without
  // chips, and signing up stays possible.
  const plans = useGetGymPlans(org.orgId).data?.data.plans ?? [];
  const refresh = useRefreshOrg(org.orgId);
  const { guard, isBusy } = useSubmitGuard(draftId);
  const phone = useRef<TextInputInstance>(null);
  const email = useRef<TextInputInstance>(null);
  // Makes the change handler for one text field: type('phone')('555') calls change({ phone: '555'
  // }) and names no other field.
  const type = (key: keyof typeof texts) => (text: string) => change({ [key]: text });
  // A blank email is fine because the field is optional; anything else has to pass isEmailAddress.
  // Null stands for no problem, and both the button and signUp test for it.
  const emailProblem =
    texts.email.trim() && !isEmailAddress(texts.email) ? t('That email doesn’t look complete yet.') : null;
  const gym = org.shortName || org.name;

  const signUp = () => {
    const name = texts.name.trim();
    // Repeats the button's own condition, because the email field's submit key calls signUp
    // without going through the button.
    if (!name || emailProblem) return;
    // Gives an object to spread, so a blank field is absent from the request instead of being sent
    // as an empty string. " 555 " under phone becomes { phone: '555' }, and "  " becomes {}.
    const filled = (key: 'phone' | 'email' | 'tierName') =>
      texts[key].trim() ? { [key]: texts[key].trim() } : {};
    // The standing is sent in any case, since it has a start value. Without a coach the last
    // spread is of null, which adds nothing, so that key is missing too.
    const person: WalkIn = {
      name,
      ...filled('email'),
      ...filled('phone'),
      ...filled('tierName'),
      membershipStatus,
      ...(coachStaffId && { assignedCoachStaffId: coachStaffId }),
    };
    // The whole course, refresh included, runs inside the guard, and the once it hands in goes
    // along with the request.
    void guard(async (once) => {
      let answer;
      try {
        answer = (await addOrgMembers(org.orgId, { people: [person] }, { once })).data;
      } catch (failure) {
        // Returning here skips forget and leave, so the form stays open with its fields for
        // another try.
        haptics.error();
        toast.error(coachingErrorMessage(failure, t('Could not add member. Try again.')));
        return;
      }
      // One person is sent, so the first member in the answer is the one added. That leaves three
      // outcomes: no member is a failure, shown with the server's reasons if it gave some; a
      // member with reasons was saved with issues; a member without reasons is a plain success.
      const reasons = answer.failed.map(({ reason }) => reason).join(' ');
      const [added] = answer.members;
      if (!added) {
        toast.error(reasons || t('No member was added. Check the details and try again.'));
        return;
      }
      // Forgotten only now that a member has come back. Any earlier and a refused sign-up would
      // lose what was typed.
      forget();
      if (reasons) toast.error(t('Member saved with issues'), reasons);
      else {
        haptics.success();
        toast.success(t('{name} added to {gym}', { name: added.name, gym }));
      }
      // Leaving comes before the refresh, so nobody at the desk waits for the roster to reload.
      leave();
      await refresh();
    });
  };

  // The keyboard leads from name to phone to email, and submitting the email signs up. Plan chips
  // are matched by name: pressing the active one clears the plan again, and two plans with the
  // same name would both be marked.
  return (
    <SheetForm
      foot={
        <Button
          size="lg"
          title={t('Sign up')}
          loading={isBusy}
          disabled={!texts.name.trim() || emailProblem !== null}
          onPress={signUp}
        />
      }
    >
      <FormInput
        autoFocus
        label={t('Name')}
        value={texts.name}
        onChangeText={type('name')}
        autoCapitalize="words"
        autoCorrect={false}
        onNext={() => phone.current?.focus()}
      />
      <FormInput
        ref={phone}
        label={t('Phone (optional)')}
        value={texts.phone}
        onChangeText={type('phone')}
        keyboardType="phone-pad"
        onNext={() => email.current?.focus()}
      />
      <FormInput
        ref={email}
        label={t('Email (optional)')}
        value={texts.email}
        onChangeText={type('email')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={254}
        error={emailProblem}
        onSubmitEditing={signUp}
      />
      <ChipChoice
        label={t('Membership')}
        options={STANDINGS.map((value) => ({ value, label: t(MEMBERSHIP_LABELS[value]) }))}
        value={membershipStatus}
        onChange={(value) => change({ membershipStatus: value })}
      />
      <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
        <SettingRow
          label={t('Plan')}
          value={texts.tierName || null}
          placeholder={t('None yet')}
          open={open === 'plan'}
          onToggle={() => setOpen(open === 'plan' ? null : 'plan')}
        >
          <View role="radiogroup" accessibilityLabel={t('Plan')} style={styles.plans}>
            {plans.map(({ planId, name }) => (
              <Chip
                key={planId}
                label={name}
                active={name === texts.tierName}
                accessibilityRole="radio"
                accessibilityState={{ checked: name === texts.tierName }}
                onPress={() => type('tierName')(name === texts.tierName ? '' : name)}
              />
            ))}
          </View>
        </SettingRow>
        {coaches.length > 0 && (
          <SettingRow
            label={t('Coach')}
            value={coaches.find(({ staffId }) => staffId === coachStaffId)?.displayName}
            placeholder={t('Nobody')}
            open={open === 'coach'}
            onToggle={() => setOpen(open === 'coach' ? null : 'coach')}
          >
            <CoachChoice
              coaches={coaches}
              value={coachStaffId}
              onChange={(value) => change({ coachStaffId: value })}
            />
          </SettingRow>
        )}
      </MenuSection>
    </SheetForm>
  );
}

const styles = StyleSheet.create({
  plans: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
