import type {
  CoachingFormBlock,
  CoachingFormContent,
  CoachingFormOption,
  CoachingFormTemplate,
} from '@corvanta/shared/src/coaching/forms/CoachingForm';
import {
  COACHING_FORM_LIMITS,
  type CoachingFormKind,
  formBlocksForSave,
  isFormChoice,
  newFormBlock,
} from '@corvanta/shared/src/coaching/forms/coachingForms';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';

type NewId = () => string;

/** A questionnaire that is being written. */
export interface TemplateDraft {
  /** Its own from the beginning, so that it is saved once. */
  formId: string;
  content: CoachingFormContent;
  /** What it builds on. Null before the first save. */
  version: number | null;
  /** What was sent without an answer. It is sent again as it was. */
  unconfirmed: CoachingFormContent | null;
}

export const EMPTY_FORM: CoachingFormContent = {
  name: '',
  description: null,
  blocks: [],
  isOnboarding: false,
};

export const contentOf = (form: CoachingFormContent): CoachingFormContent => ({
  name: form.name.trim(),
  description: form.description?.trim() || null,
  blocks: formBlocksForSave(form.blocks),
  isOnboarding: form.isOnboarding,
});

export const isSameForm = (one: CoachingFormContent, other: CoachingFormContent) =>
  JSON.stringify(contentOf(one)) === JSON.stringify(contentOf(other));

export const draftOfTemplate = (template: CoachingFormTemplate): TemplateDraft => ({
  formId: template.id,
  content: contentOf(template),
  version: template.version,
  unconfirmed: null,
});

const isContent = (value: unknown): value is CoachingFormContent =>
  isRecord(value) && typeof value.name === 'string' && Array.isArray(value.blocks);

/** Null for what an older version has kept in another way. */
export const readTemplateDraft = (stored: unknown): TemplateDraft | null =>
  isRecord(stored) && typeof stored.formId === 'string' && isContent(stored.content)
    ? {
        formId: stored.formId,
        content: stored.content,
        version: typeof stored.version === 'number' ? stored.version : null,
        unconfirmed: isContent(stored.unconfirmed) ? stored.unconfirmed : null,
      }
    : null;

const emptyOption = (newId: NewId): CoachingFormOption => ({ id: newId(), label: '' });
const emptyOptions = (newId: NewId) => [emptyOption(newId), emptyOption(newId)];

export function addBlock(
  blocks: CoachingFormBlock[],
  kind: CoachingFormKind,
  newId: NewId,
): CoachingFormBlock[] {
  if (blocks.length >= COACHING_FORM_LIMITS.blocks) return blocks;
  const options = isFormChoice(kind) ? emptyOptions(newId) : [];
  return [...blocks, { ...newFormBlock(kind, newId()), options }];
}

/** A choice that stays one keeps its options. */
export function withKind(block: CoachingFormBlock, kind: CoachingFormKind, newId: NewId): CoachingFormBlock {
  const options = !isFormChoice(kind) ? [] : isFormChoice(block.kind) ? block.options : emptyOptions(newId);
  return { ...block, kind, options, ...(kind === 'PARAGRAPH' && { helpText: null, required: false }) };
}

export const withOption = (block: CoachingFormBlock, newId: NewId): CoachingFormBlock =>
  block.options.length >= COACHING_FORM_LIMITS.options
    ? block
    : { ...block, options: [...block.options, emptyOption(newId)] };

/** One place up or down. */
export function moveBlock(blocks: CoachingFormBlock[], id: string, by: -1 | 1): CoachingFormBlock[] {
  const from = blocks.findIndex((block) => block.id === id);
  const block = blocks[from];
  const other = blocks[from + by];
  if (!block || !other) return blocks;
  return blocks.with(from, other).with(from + by, block);
}
