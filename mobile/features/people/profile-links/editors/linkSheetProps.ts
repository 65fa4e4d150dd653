import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';

/** What every editor of a link is given. */
export interface LinkSheetProps {
  /** To begin with; an empty one for a new link. */
  link: CreatorProfileLink;
  /** The groups that there are, to choose from. */
  groupTitles: readonly string[];
  /** What is typed is kept under this name until the editor is closed. */
  draftName: string;
  /** Something was chosen that no draft keeps. */
  onEdit: () => void;
  onSave: (link: CreatorProfileLink) => void;
  onCancel: () => void;
}
