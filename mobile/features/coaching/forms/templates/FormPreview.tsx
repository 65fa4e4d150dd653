import type { CoachingFormAnswer, CoachingFormBlock } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import {
  type FormAnswerChange,
  isKnownFormKind,
  patchFormAnswer,
} from '@corvanta/shared/src/coaching/forms/coachingForms';
import { formTemplateProblem } from '@corvanta/shared/src/coaching/forms/formProblems';
import { useCallback, useState } from 'react';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FormAnswerFields } from '../FormAnswerFields';

const isFinished = (block: CoachingFormBlock) =>
  !isKnownFormKind(block.kind) ||
  (block.kind === 'PARAGRAPH' ? block.label.trim() !== '' : formTemplateProblem('Preview', [block]) === null);

/** A questionnaire to try out, as clients will see it. */
export function FormPreview({ blocks }: { blocks: readonly CoachingFormBlock[] }) {
  const { t } = useLocalization();
  const [answers, setAnswers] = useState<CoachingFormAnswer[]>([]);
  const change = useCallback(
    (one: FormAnswerChange) => setAnswers((current) => patchFormAnswer(current, one)),
    [],
  );
  const finished = blocks.filter(isFinished);
  const unfinished = blocks.length - finished.length;
  return (
    <>
      <Text variant="bodySmall" color="textSecondary">
        {t('This is what your client sees. Try the fields: nothing you enter here is saved.')}
      </Text>
      {blocks.length === 0 && <Text>{t('Add a question to see it here.')}</Text>}
      <FormAnswerFields blocks={finished} answers={answers} onChange={change} />
      {unfinished > 0 && (
        <Text variant="bodySmall" color="textTertiary">
          {unfinished === 1
            ? t('1 unfinished question is not shown yet.')
            : t('{count} unfinished questions are not shown yet.', { count: unfinished })}
        </Text>
      )}
    </>
  );
}
