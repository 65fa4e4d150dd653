import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { useRef, useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { drafts, forgetDrafts } from '#/components/draft/drafts';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { invitePages } from '../invitePageSettings';
import { ContentPageEditorSheet } from './ContentPageEditorSheet';
import { InvitedYouEditorSheet } from './InvitedYouEditorSheet';
import { LinkEditorSheet } from './LinkEditorSheet';

export interface OpenLink {
  /** Null for a new one. */
  key: string | null;
  link: CreatorProfileLink;
  isInvitation?: boolean;
}

interface LinkEditorProps {
  open: OpenLink | null;
  groupTitles: readonly string[];
  /** Says whether the link was taken. It stays open otherwise. */
  onSave: (link: CreatorProfileLink) => boolean;
  onClose: () => void;
}

/** Opens each link in the editor of its kind. Asks before it closes over something that was typed. */
export function LinkEditor({ open, groupTitles, onSave, onClose }: LinkEditorProps) {
  const { t } = useLocalization();
  const hasChosen = useRef(false);
  const [isAsking, setAsking] = useState(false);
  const [shown, setShown] = useState(open);
  const [opening, setOpening] = useState(0);
  if (open && open !== shown) {
    setShown(open); // stays while the sheet goes down
    setOpening(opening + 1); // the next new link begins empty, however soon it is added
  }

  const isPage = shown?.link.linkType === 'content';
  const isInvitation = shown?.isInvitation || invitePages.isInvitedYouUrl(shown?.link.url);
  const draftName = `profile-link-${shown?.key ?? (isInvitation ? 'invitation' : shown?.link.linkType)}`;

  const forget = () => forgetDrafts((name) => name === draftName);
  const close = () => {
    hasChosen.current = false;
    forget();
    setAsking(false);
    onClose();
  };
  const askOrClose = () => (hasChosen.current || drafts.getSnapshot()[draftName] ? setAsking(true) : close());
  const Editor = isPage ? ContentPageEditorSheet : isInvitation ? InvitedYouEditorSheet : LinkEditorSheet;
  return (
    <>
      <BottomSheet
        visible={open !== null}
        onClose={askOrClose}
        onClosed={() => {
          forget(); // the editor may have told its last words while it went down
          setShown(null);
        }}
        title={isPage ? t('A page of your own') : t('Link')}
        maxHeight={0.94}
        keyboardAvoiding
      >
        {shown && (
          <Editor
            key={opening}
            link={shown.link}
            draftName={draftName}
            groupTitles={groupTitles}
            onEdit={() => {
              hasChosen.current = true;
            }}
            onSave={(link) => onSave(link) && close()}
            onCancel={close}
          />
        )}
      </BottomSheet>
      <ConfirmDialog
        open={isAsking}
        title={t('Discard Changes?')}
        description={t('You have unsaved changes. Are you sure you want to leave?')}
        confirmText={t('Discard')}
        destructive
        onConfirm={close}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
