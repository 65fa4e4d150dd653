import type { ChoiceQuestion } from '@corvanta/shared/src/chat/assistantCards';

type Question = Pick<ChoiceQuestion, 'prompt' | 'allowMultiple'>;
/** By the question's position. */
type Answers = Readonly<Record<number, readonly string[]>>;

/** What somebody picked and typed. Where one answer is wanted, the typed one is it. */
export const collectClaudeChoiceAnswers = (
  questions: readonly Question[],
  picks: Answers,
  typed: Readonly<Record<number, string>>,
): Answers =>
  Object.fromEntries(
    questions.map(({ allowMultiple }, place) => {
      const written = typed[place]?.trim();
      const picked = picks[place] ?? [];
      if (allowMultiple) return [place, written ? [...picked, written] : picked];
      return [place, written ? [written] : picked.slice(0, 1)];
    }),
  );

export const isClaudeChoiceComplete = (questions: readonly Question[], answers: Answers): boolean =>
  questions.length > 0 && questions.every((_question, place) => (answers[place]?.length ?? 0) > 0);

/** The one message that answers a card. */
export function formatClaudeChoiceResponse(questions: readonly Question[], answers: Answers): string {
  const said = (place: number) => (answers[place] ?? []).join(', ');
  if (questions.length === 1) return said(0);
  return questions
    .flatMap(({ prompt }, place) => {
      const asked = prompt.trim();
      if (!said(place)) return [];
      return `${asked}${/[?:]$/.test(asked) ? '' : ':'} ${said(place)}`;
    })
    .join('\n');
}
