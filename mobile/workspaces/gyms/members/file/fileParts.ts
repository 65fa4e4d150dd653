import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { MemberFile } from '@corvanta/shared/src/gyms/members/MemberFile';

/** What every view of a member's file gets. */
export interface FileViewProps {
  org: LiveOrg;
  file: MemberFile;
  /** Back to the file itself. */
  onBack: () => void;
  /** Tells whether there is something that closing the view would lose. */
  onDirty: (isDirty: boolean) => void;
}

export type FileView = 'detail' | 'edit' | 'photo' | 'restart' | 'pass' | 'plan';
