import type { CoachWelcomeVideoStatusEnum } from '../../api/valueSets/coachWelcomeVideoStatusEnum.generated.ts';

export interface CoachWelcomeVideo {
  mediaAssetId: string;
  /** Clients see it once it is ready. */
  status: CoachWelcomeVideoStatusEnum;
  fileUrl: string;
  /** Width by height. */
  ratio: number | null;
}

/** How a coach's practice meets clients. */
export interface CoachSettings {
  /** What new clients read first. */
  welcomeMessage: string | null;
  welcomeVideo: CoachWelcomeVideo | null;
  /** The themes that clients choose from. None: any. */
  allowedThemes: string[];
  /** What clients start on. */
  appTheme: string | null;
}

export const LONGEST_WELCOME = 2000;

/** Spaces around a text make no other one. */
export const welcomeMessageChanged = (saved: string | null | undefined, draft: string) =>
  draft.trim() !== (saved ?? '').trim();
