/*
 * Edits a member's file in one form that shows only the sections the viewer has rights to. The
 * file is turned into a starting draft, typing changes a second draft kept per member, and the
 * difference between the two becomes the patch that is sent. Without a difference, or with a
 * blocker, saving is off. After a save the draft is forgotten and the gym's data refreshed, and
 * the view goes back if forget says the draft is done with.
 */
import { updateOrgMember } from '@corvanta/shared/src/api/client/updateOrgMember.generated';
import { BELT_OPTIONS } from '@corvanta/shared/src/gyms/belts.table';
import { isCombatNiche, nicheFromCode } from '@corvanta/shared/src/gyms/gymNiches';
import {
  memberBlocker,
  type MemberDraft,
  memberDraftFrom,
  memberEditRights,
  memberPatch,
  memberSavedLine,
} from '@corvanta/shared/src/gyms/members/memberDraft';
import type { ScheduleCoach } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { MenuSection } from '#/components/rows/MenuSection';
import { SettingRow } from '#/components/kit/SettingRow';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipChoice } from '../../data/ChipChoice';
import { ProblemLine } from '../../data/ProblemLine';
import { useGymWrite } from '../../data/useGymWrite';
import { useRefreshOrg } from '../../data/useRefreshOrg';
import { CoachChoice } from '../CoachChoice';
import type { FileViewProps } from './fileParts';
import { StandingFields } from './StandingFields';

/**
 * Limits the stepper only. A higher number already in a file isn't cut down here.
 */
const MOST_STRIPES = 4;

/** Changes what the viewer may change of a file. */
export function EditView({
  org,
  file,
  coaches,
  onBack,
}: Omit<FileViewProps, 'onDirty'> & { coaches: readonly ScheduleCoach[] }) {
  const { t } = useLocalization();
  // The same rights choose the visible sections and go into the patch and the blocker. All of them
  // should keep using this one object, or the form could show a field that the patch leaves out.
  const rights = memberEditRights(org.viewer);
  // Worked out again only when the file changes, so the draft and the patch have a steady starting
  // point between renders. After a refresh the comparison is with the newer file.
  const opened = useMemo(() => memberDraftFrom(file), [file]);
  // This view takes no onDirty, so leaving it doesn't raise the sheet's question about lost work;
  // the edits are held in the draft under the member's key instead.
  const { fields: draft, change, forget, draftId } = useDraft(`member:${file.memberId}`, opened);
  const refresh = useRefreshOrg(org.orgId);
  const { write, isBusy, unanswered, problem } = useGymWrite(draftId);
  // Say the phone was 1, a save to 2 got no answer, and somebody types 1 again. Compared with the
  // opened file nothing has changed, but compared with the file as that save would have left it,
  // the phone has, so 1 is sent after all. Where both patches name a field, the second wins.
  const patch = {
    ...memberPatch(opened, draft, rights),
    // What was put back after a lost answer differs from what the server may have.
    ...(unanswered && memberPatch(memberDraftFrom({ ...file, ...unanswered }), draft, rights)),
  };
  // Also keeps the blocker's message quiet until something has been changed, so a file that was
  // incomplete before doesn't greet the viewer with a problem.
  const hasChanges = Object.keys(patch).length > 0;
  const blocker = memberBlocker(file, draft, rights);
  // Belts appear in gyms of a combat niche, and elsewhere when the file already has one, so it can
  // still be changed or taken off there. The right to edit belts is needed in both cases.
  const hasBelts = rights.belts && (isCombatNiche(nicheFromCode(org.niche)) || opened.belt !== null);

  const saveEdit = () => {
    // Matches the button's disabled condition, so an empty or blocked patch isn't sent however
    // this is called.
    if (!hasChanges || blocker) return;
    void write(
      (once) => updateOrgMember(org.orgId, file.memberId, patch, { once }),
      t('Couldn’t save those changes. They’re still here, so try again.'),
      async () => {
        haptics.success();
        toast.success(t(memberSavedLine(file.name, patch, draft)));
        // The refresh runs whatever forget returns, but on a falsy answer the form stays open
        // instead of going back to the file.
        const isDone = forget();
        await refresh();
        if (isDone) onBack();
      },
    );
  };

  // The name can be edited only while the file has no userId. Picking another belt sets the
  // stripes to 0, and returning to the opened one restores them: from blue with 2 stripes, purple
  // gives 0 and blue again gives 2. For the waiver, 'keep' stands for no change, so its label says
  // Signed or Not signed after what the file holds, and clearing is offered only where there is a
  // signature.
  return (
    <>
      {rights.profile && (
        <Section title={t('Contact')} style={styles.section}>
          {!file.userId && (
            <FormInput
              label={t('Name')}
              value={draft.name}
              onChangeText={(name) => change({ name })}
              autoCapitalize="words"
            />
          )}
          <FormInput
            label={t('Email')}
            value={draft.email}
            onChangeText={(email) => change({ email })}
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={254}
          />
          <FormInput
            label={t('Phone')}
            value={draft.phone}
            onChangeText={(phone) => change({ phone })}
            keyboardType="phone-pad"
          />
          <CoachChoice
            coaches={coaches}
            value={draft.coachStaffId}
            onChange={(coachStaffId) => change({ coachStaffId })}
          />
        </Section>
      )}
      {(rights.memberships || rights.freeze) && (
        <StandingFields opened={opened} draft={draft} rights={rights} file={file} onChange={change} />
      )}
      {hasBelts && (
        <Section title={t('Belt')} style={styles.section}>
          <ChipChoice
            label={t('Belt')}
            options={[
              { value: null, label: t('None') },
              ...BELT_OPTIONS.map(({ value, label }) => ({ value, label: t(label) })),
            ]}
            value={draft.belt}
            // A new belt begins without stripes.
            onChange={(belt) => change({ belt, stripes: belt === opened.belt ? opened.stripes : 0 })}
          />
          {draft.belt && (
            <MenuSection margin="mx-0" marginBottom="mb-0">
              <SettingRow
                label={t('Stripes')}
                accessory={
                  <NumberStepper
                    value={draft.stripes}
                    max={MOST_STRIPES}
                    onChange={(stripes) => change({ stripes })}
                    accessibilityLabel={t('Stripes')}
                  />
                }
              />
            </MenuSection>
          )}
        </Section>
      )}
      {rights.profile && (
        <Section title={t('In an emergency')} style={styles.section}>
          <FormInput
            label={t('Who to call')}
            value={draft.emergencyName}
            onChangeText={(emergencyName) => change({ emergencyName })}
            autoCapitalize="words"
          />
          <FormInput
            label={t('Their phone')}
            value={draft.emergencyPhone}
            onChangeText={(emergencyPhone) => change({ emergencyPhone })}
            keyboardType="phone-pad"
          />
          <FormInput
            label={t('Relationship to the member')}
            placeholder={t('Partner')}
            value={draft.emergencyRelation}
            onChangeText={(emergencyRelation) => change({ emergencyRelation })}
          />
          <ChipChoice
            label={t('Waiver')}
            options={
              file.waiverSignedAt
                ? [
                    { value: 'keep', label: t('Signed') },
                    { value: 'signed', label: t('Signed anew today') },
                    { value: 'cleared', label: t('Not signed') },
                  ]
                : [
                    { value: 'keep', label: t('Not signed') },
                    { value: 'signed', label: t('Signed today') },
                  ]
            }
            value={draft.waiver}
            onChange={(waiver) => change({ waiver: waiver as MemberDraft['waiver'] })}
          />
        </Section>
      )}
      {rights.doors && (
        <MenuSection margin="mx-0" marginBottom="mb-0">
          <SettingsSwitchRow
            title={t('Opens the doors at any hour')}
            value={draft.has247Access}
            onValueChange={(has247Access) => change({ has247Access })}
          />
        </MenuSection>
      )}
      <View style={styles.save}>
        <ProblemLine text={problem ?? (hasChanges && blocker ? t(blocker) : null)} />
        <Button
          size="lg"
          title={t('Save')}
          loading={isBusy}
          disabled={!hasChanges || blocker !== null}
          onPress={saveEdit}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.md }, save: { gap: spacing.md } });
