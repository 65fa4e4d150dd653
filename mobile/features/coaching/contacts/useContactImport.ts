import { importCoachingContacts } from '@corvanta/shared/src/api/client/importCoachingContacts.generated';
import type { ImportedContacts } from '@corvanta/shared/src/coaching/CoachingRecords';
import {
  type ColumnMapping,
  type ContactField,
  MAX_CONTACT_CSV_BYTES,
  type ParsedImport,
  parseCoachingContactCsv,
} from '@corvanta/shared/src/coaching/practice/contactCsv';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { useRef, useState } from 'react';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CSV_TYPES } from '#/platform/files/csvTypes';
import { pickDocuments } from '#/platform/files/documents';
import { readText } from '#/platform/files/readFile';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';

const LONGEST_NAME = 255;

interface Source {
  name: string | null;
  text: string;
  parsed: ParsedImport;
}

const NOT_CSV = phrase(
  'That file is not a CSV. Export your client list as a CSV file and choose that. Excel and PDF files cannot be read here.',
);
const TOO_LARGE = phrase(
  'That file is over 5 MB. Split the export into smaller CSV files and import them one at a time.',
);
const UNREADABLE = phrase('That file could not be read. Choose it again, or paste the CSV instead.');

/** Reads a file or a pasted text with contacts and saves those in it. */
export function useContactImport(onImported: () => void) {
  const { t } = useLocalization();
  const [source, setSource] = useState<Source | null>(null);
  const [problem, setProblem] = useState<string | null>(null);
  const [result, setResult] = useState<ImportedContacts | null>(null);
  const { guard, isBusy } = useSubmitGuard();
  /** Counts the choices: what an earlier one still reads is dropped. */
  const choice = useRef(0);
  /** The system's picker is open, or its file is being read. */
  const [isChoosing, setChoosing] = useState(false);

  const fail = (reason: Phrase) => setProblem(t(reason));
  const read = (text: string, name: string | null = null) => {
    choice.current += 1;
    setProblem(null);
    setSource({ name, text, parsed: parseCoachingContactCsv(text) });
  };
  const chooseFile = async () => {
    if (isChoosing) return;
    setChoosing(true);
    choice.current += 1;
    const mine = choice.current;
    setProblem(null);
    try {
      const [file] = await pickDocuments({ types: CSV_TYPES });
      if (!file || mine !== choice.current) return;
      if (!/\.(csv|txt)$/i.test(file.name)) return fail(NOT_CSV);
      if ((file.bytes ?? 0) > MAX_CONTACT_CSV_BYTES) return fail(TOO_LARGE);
      const text = await readText(file.uri);
      if (mine === choice.current) read(text, file.name);
    } catch (failure) {
      reportUnexpected(failure);
      if (mine === choice.current) fail(UNREADABLE);
    } finally {
      setChoosing(false);
    }
  };
  const chooseColumn = (field: ContactField, column: number | null) => {
    if (!source) return;
    const mapping: ColumnMapping = { ...source.parsed.mapping, [field]: column };
    setSource({ ...source, parsed: parseCoachingContactCsv(source.text, mapping) });
  };
  const save = () =>
    guard(async () => {
      if (!source?.parsed.isValid) return;
      setProblem(null);
      try {
        const { data } = await importCoachingContacts({
          contacts: source.parsed.contacts.map(
            ({ email, firstName, lastName, phone, assignedTrainerName }) => ({
              email,
              firstName,
              lastName,
              phone,
              assignedTrainerName,
            }),
          ),
          ...(source.name && { sourceName: source.name.slice(0, LONGEST_NAME) }),
        });
        haptics.success();
        setResult(data);
        onImported();
      } catch (failure) {
        setProblem(coachingErrorMessage(failure, t('Couldn’t save these contacts. Try again.')));
      }
    });
  const restart = () => {
    choice.current += 1;
    setSource(null);
    setProblem(null);
  };
  return {
    parsed: source?.parsed ?? null,
    problem,
    result,
    isBusy,
    isChoosing,
    read,
    chooseFile,
    chooseColumn,
    save,
    restart,
  };
}

export type ContactImport = ReturnType<typeof useContactImport>;
