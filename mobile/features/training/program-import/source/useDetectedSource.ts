import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import {
  detectImportSource,
  getImportUrlDetectedLabel,
  type ImportSourceKind,
} from '@corvanta/shared/src/training/program-import/importSources';
import { useDebounce } from '#/hooks/useDebounce';
import type { ImportInput } from './ImportInput';

/** Waits until the person has stopped typing, so that no half of a text is named. */
const SETTLED_MS = 300;

/** What the input is. Its name comes once nothing changes any more. */
export function useDetectedSource(input: ImportInput): {
  kind: ImportSourceKind | null;
  label: Phrase | null;
} {
  const settled = useDebounce(input, SETTLED_MS);
  const kind = detectImportSource(input.text, input.attachments.length > 0);
  return { kind, label: kind && settled === input ? nameSource(kind, input) : null };
}

function nameSource(kind: ImportSourceKind, { text, attachments }: ImportInput): Phrase {
  switch (kind) {
    case 'youtube':
      return phrase('YouTube video');
    case 'tiktok':
      return phrase('TikTok video');
    case 'instagram':
      return phrase('Instagram post');
    case 'x':
    case 'link':
      return getImportUrlDetectedLabel(text.trim());
    case 'text':
      return phrase('Text');
    case 'photo': {
      const count = attachments.length;
      return count === 1 ? phrase('1 file') : phrase('{count} files', { count });
    }
  }
}
