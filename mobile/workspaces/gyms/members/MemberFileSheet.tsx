/*
 * Shows one member's file in a bottom sheet and switches, inside that sheet, between the detail
 * page and the views that edit the file, add a photo, restart the membership, give a pass or
 * change the plan. The outer component remembers the last member, so the sheet keeps its content
 * while it closes; the inner one holds the open view, the note draft and whether there is unsaved
 * work. Views report that work through onDirty and return through onBack, and the sheet's close
 * and back buttons ask first when it is set. A removal is only noted while the sheet is open and
 * sent once it has closed.
 */
import { deleteOrgMember } from '@corvanta/shared/src/api/client/deleteOrgMember.generated';
import { firstNameOf } from '@corvanta/shared/src/text/firstNameOf';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { MemberFile, RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import type { ScheduleCoach } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { removalCopy } from '@corvanta/shared/src/gyms/members/rosterWording';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useDraft } from '#/components/draft/useDraft';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useGetOrgMember } from '#/lib/api/hooks/useGetOrgMember.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { passIfGone } from '#/lib/client/apiErrors';
import { useRefreshOrg } from '../data/useRefreshOrg';
import { AddPassView } from './file/AddPassView';
import { ChangePlanView } from './file/ChangePlanView';
import { EditView } from './file/EditView';
import { FileDetail } from './file/FileDetail';
import type { FileView } from './file/fileParts';
import { EMPTY_NOTE } from './file/MemberNotes';
import { PhotoView } from './file/PhotoView';
import { RestartView } from './file/RestartView';

interface MemberFileSheetProps {
  org: LiveOrg;
  coaches: readonly ScheduleCoach[];
  /**
   * Null when nobody is picked. The sheet then goes on showing the last member it had.
   */
  member: Pick<RosterMember, 'memberId' | 'name'> | null;
  visible: boolean;
  onClose: () => void;
}

/** What a gym keeps of a member: how they stand, their passes and classes, photos and notes. */
export function MemberFileSheet({ member, ...props }: MemberFileSheetProps) {
  // Setting state while rendering makes React render again at once, before the old member reaches
  // the screen. A null member is passed over, so the last one stays. The comparison is by
  // reference: a new object for the same person costs one more render and nothing else.
  const [shown, setShown] = useState(member);
  if (member && member !== shown) setShown(member);
  // Keyed by member id, so another person gets a fresh FileSheet with view, photo and dirty flag
  // at their start values, while a new record of the same person keeps them. Before the first
  // member there is nothing to draw.
  return shown ? <FileSheet key={shown.memberId} member={shown} {...props} /> : null;
}

/**
 * The detail page is left out because its title is picked separately. The Record type turns a new
 * view without a title into a type error.
 */
const TITLES: Readonly<Record<Exclude<FileView, 'detail'>, Phrase>> = {
  edit: phrase('Edit file'),
  photo: phrase('New photo'),
  restart: phrase('Restart membership'),
  pass: phrase('Give a pass'),
  plan: phrase('Change plan'),
};

function FileSheet({
  org,
  coaches,
  member,
  visible,
  onClose,
}: MemberFileSheetProps & { member: NonNullable<MemberFileSheetProps['member']> }) {
  const { t } = useLocalization();
  // Fetching is tied to visible, so a sheet that stays mounted after closing doesn't ask for the
  // file.
  const { data, error, mutate } = useGetOrgMember(org.orgId, member.memberId, { shouldFetch: visible });
  const file = data?.data;
  const [view, setView] = useState<FileView>('detail');
  const [photo, setPhoto] = useState<string | null>(null);
  // Held here and not in the detail page, which unmounts as soon as another view opens. The member
  // id in the key keeps notes about two people apart.
  const { fields: note, change: setNote } = useDraft(`memberNote:${member.memberId}`, EMPTY_NOTE);
  const [isDirty, setDirty] = useState(false);
  /** Where somebody wanted to go who has something to lose. */
  const [leaving, setLeaving] = useState<'back' | 'close' | null>(null);
  // A closed sheet has no file any more.
  const removed = useRef<MemberFile | null>(null);
  const remove = useRemoval(org);

  // Puts all state of the open view back together. It serves as the views' onBack, as the
  // confirmed discard and as the clean-up after closing, so the sheet next opens on the detail
  // page with nothing marked as unsaved.
  const back = () => {
    setDirty(false);
    setLeaving(null);
    setPhoto(null);
    setView('detail');
  };
  // With unsaved work this only opens the question and leaves the sheet where it is; the dialog
  // then calls onClose itself.
  const close = () => (isDirty ? setLeaving('close') : onClose());
  // Undefined until the file has loaded, which makes it the test for showing the skeleton or the
  // error below. The error shows only while there is no file, so a failed reload doesn't replace a
  // file that is still at hand.
  const views = file && { org, file, onBack: back, onDirty: setDirty };

  // The plan view has two titles: without a running membership it reads as putting somebody on a
  // plan, otherwise as changing it. Further down, the scroll view is keyed by view, so each view
  // starts at the top instead of at the last one's scroll position.
  return (
    <BottomSheet
      visible={visible}
      onClose={close}
      onClosed={() => {
        back();
        // The delete waits until the sheet has closed, so the file doesn't vanish under the
        // reader. Clearing the ref right after keeps the next closing from sending it again.
        if (removed.current) void remove(removed.current);
        removed.current = null;
      }}
      title={
        view === 'detail'
          ? t('Member file')
          : view === 'plan' && !file?.classes.membership
            ? t('Put on a plan')
            : t(TITLES[view])
      }
      subtitle={view === 'detail' ? undefined : firstNameOf(member.name)}
      headerRight={
        view !== 'detail' && (
          <IconHitboxButton
            accessibilityLabel={t('Back to the file')}
            onPress={() => (isDirty ? setLeaving('back') : back())}
            style={styles.back}
          >
            <Icon name="arrow-back" size={22} color="text" />
          </IconHitboxButton>
        )
      }
      showCloseButton
      keyboardAvoiding
      maxHeight={0.94}
    >
      {!views ? (
        error ? (
          <ErrorState title={t('This file could not be loaded')} onRetry={() => void mutate()} />
        ) : (
          <FileSkeleton />
        )
      ) : (
        <ScrollView key={view} contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          {view === 'detail' && (
            <FileDetail
              org={org}
              file={views.file}
              note={note}
              onNote={setNote}
              onOpen={setView}
              onPhoto={(picked) => {
                // A picked photo counts as unsaved from the start, so going back or closing asks
                // first. The photo has to be set along with the view, since the photo view draws
                // nothing without it.
                setPhoto(picked);
                setDirty(true);
                setView('photo');
              }}
              onRemove={() => {
                // Leaves the file for onClosed to find, and calls onClose directly instead of
                // going through the question about unsaved work.
                removed.current = views.file;
                onClose();
              }}
            />
          )}
          {view === 'edit' && <EditView {...views} coaches={coaches} />}
          {view === 'photo' && photo && <PhotoView {...views} photo={photo} />}
          {view === 'restart' && <RestartView {...views} />}
          {view === 'pass' && <AddPassView {...views} />}
          {view === 'plan' && <ChangePlanView {...views} />}
        </ScrollView>
      )}
      <ConfirmDialog
        open={leaving !== null}
        title={t('Leave without saving?')}
        description={t('What you have changed here is lost.')}
        confirmText={t('Discard')}
        cancelText={t('Keep editing')}
        destructive
        onConfirm={() => {
          // Both answers drop the work and return to the detail page. With 'back' it ends there;
          // with 'close' the sheet closes as well.
          const isClosing = leaving === 'close';
          back();
          if (isClosing) onClose();
        }}
        onClose={() => setLeaving(null)}
      />
    </BottomSheet>
  );
}

/** Takes somebody off the roster once their file is closed. */
function useRemoval(org: LiveOrg) {
  const { t } = useLocalization();
  const refresh = useRefreshOrg(org.orgId);
  return async (file: MemberFile) => {
    const copy = removalCopy(file, org.shortName || org.name);
    try {
      // A rejection goes through passIfGone first. If that returns, the code carries on as after a
      // successful delete; if it throws, the catch below reports the failure and nothing is
      // refreshed.
      await deleteOrgMember(org.orgId, file.memberId, { once: {} }).catch(passIfGone);
    } catch (failure) {
      // For somebody still invited, the delete withdraws an invitation, so the message speaks of
      // that and not of the roster.
      const fallback =
        file.status === 'INVITED'
          ? t('Couldn’t cancel the invitation. Try again.')
          : t('Couldn’t take them off the roster. Try again.');
      toast.error(coachingErrorMessage(failure, fallback));
      return;
    }
    haptics.selection();
    toast.success(t(copy.done), t(copy.doneDetail));
    await refresh();
  };
}

/**
 * Uses the same page style as the loaded file, so padding and gaps don't jump when the content
 * arrives.
 */
const FileSkeleton = () => (
  <View style={[styles.page, styles.skeleton]}>
    <Bone width={88} height={88} borderRadius={44} />
    <Bone width="50%" height={24} />
    <Bone height={48} borderRadius={12} />
    <Bone height={160} borderRadius={16} />
    <Bone height={120} borderRadius={16} />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg, paddingTop: spacing.sm, paddingBottom: spacing.xl },
  skeleton: { alignItems: 'center' },
  back: { width: 32, height: 32 },
});
