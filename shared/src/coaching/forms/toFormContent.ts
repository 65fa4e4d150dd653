import type { Translate } from '../../localization/phrase.ts';
import type { CoachingFormContent } from './CoachingForm.ts';
import type { ReadyForm } from './readyForms.table.ts';

/** A ready questionnaire in the coach's language, with ids of its own. */
export const toFormContent = (ready: ReadyForm, t: Translate, newId: () => string): CoachingFormContent => ({
  name: t(ready.name),
  description: t(ready.description),
  isOnboarding: ready.isOnboarding ?? false,
  blocks: ready.questions.map(({ kind, label, helpText, required = false, options = [] }) => ({
    id: newId(),
    kind,
    label: t(label),
    helpText: helpText ? t(helpText) : null,
    required,
    options: options.map((option) => ({ id: newId(), label: t(option) })),
  })),
});
