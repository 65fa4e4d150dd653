/** A text, and what is known of what its writer meant. */
export interface Hint {
  text: string;
  holds: ReadonlySet<string>;
  fails: ReadonlySet<string>;
  /** What fails, too, unless the words speak for it. */
  doubted: ReadonlySet<string>;
  /** What may have been meant or not. */
  open: ReadonlySet<string>;
}

/** From here on a guess teaches others, is no surprise, or is all but impossible. */
const [LIKELY, POSSIBLE, HARDLY] = [0.5, 0.3, 0.02];

/** What is known, and of the rest what is guessed. */
export function settle<Label extends string>(
  all: readonly Label[],
  likely: ReadonlyMap<Label, number>,
  { holds, fails, doubted, open }: Omit<Hint, 'text'>,
) {
  const isHeld = (label: Label): boolean | null => {
    const guess = likely.get(label) ?? 0;
    if (holds.has(label)) return true;
    if (fails.has(label) || guess < HARDLY) return false;
    if (open.has(label)) return null;
    if (doubted.has(label)) return guess > POSSIBLE ? null : false;
    return guess > LIKELY ? true : null;
  };
  return {
    labels: all.filter((label) => isHeld(label) === true),
    unsure: all.filter((label) => isHeld(label) === null),
  };
}
