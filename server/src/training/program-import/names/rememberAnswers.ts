const MOST_KNOWN = 5000;

/** The same function, which works an answer out once: a plan asks for the same few names thousands of times. */
export function rememberAnswers<Answer>(findAnswer: (name: string) => Answer): (name: string) => Answer {
  const known = new Map<string, { answer: Answer }>();
  return (name) => {
    const kept = known.get(name);
    if (kept) return kept.answer;
    const answer = findAnswer(name);
    if (known.size >= MOST_KNOWN) known.clear();
    known.set(name, { answer });
    return answer;
  };
}
