import type { CoachingFormKind } from '@corvanta/shared/src/coaching/forms/coachingForms';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '#/components/type/Icon';

interface FormKindMeta {
  kind: CoachingFormKind;
  label: Phrase;
  icon: IconName;
}

export const FORM_KINDS: readonly FormKindMeta[] = [
  { kind: 'TEXT', label: phrase('Written answer'), icon: 'create-outline' },
  { kind: 'SINGLE_CHOICE', label: phrase('One choice'), icon: 'radio-button-on' },
  { kind: 'MULTIPLE_CHOICE', label: phrase('Several choices'), icon: 'checkbox-outline' },
  { kind: 'RATING', label: phrase('Rating, 1 to 10'), icon: 'speedometer-outline' },
  { kind: 'PARAGRAPH', label: phrase('Instructions'), icon: 'document-text-outline' },
];
