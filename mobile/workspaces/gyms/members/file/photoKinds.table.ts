import type { GymMemberPhotoKindEnum } from '@corvanta/shared/src/api/valueSets/gymMemberPhotoKindEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

export const PHOTO_KINDS: Readonly<Record<GymMemberPhotoKindEnum, Phrase>> = {
  DESK_ID: phrase('Face'),
  PROGRESS: phrase('Progress'),
  PROMOTION: phrase('Promotion', 'belt'),
  COACHING: phrase('Technique'),
  REFERENCE: phrase('Other'),
};
