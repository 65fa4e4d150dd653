/*
 * Names the composer's value as the import's input and tells whether it holds anything.
 */
import type { Composed } from '#/components/composer/AttachmentComposer';

export type ImportInput = Composed;

/**
 * Spaces and line breaks alone don't count, but one attachment is enough without text.
 */
export const hasContent = ({ text, attachments }: ImportInput) =>
  text.trim() !== '' || attachments.length > 0;
