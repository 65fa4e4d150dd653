/*
 * Adapts the general attachment composer to imports by spreading the input's fields and both
 * callbacks into it. It keeps no state, so what is typed shows up only after the owner passes the
 * changed input back.
 */
import { detectImportSource } from '@corvanta/shared/src/training/program-import/importSources';
import { AttachmentComposer } from '#/components/composer/AttachmentComposer';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ImportInput } from './ImportInput';

interface ImportComposerProps {
  input: ImportInput;
  onChange: (change: Partial<ImportInput>) => void;
  onClear: () => void;
}

/** Takes what somebody has: a text, a link, photos or documents. */
export function ImportComposer({ input, ...changes }: ImportComposerProps) {
  const { t } = useLocalization();
  // Decides nothing but the icon. Every result other than 'text' gets the link icon, attachments
  // included.
  const isText = detectImportSource(input.text, input.attachments.length > 0) === 'text';
  return (
    <AttachmentComposer
      {...input}
      {...changes}
      icon={isText ? 'document-text' : 'link'}
      placeholder={t('Paste here')}
      clearLabel={t('Clear import content')}
      isLiteral
    />
  );
}
