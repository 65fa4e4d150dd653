interface DigitSequence {
  code: string;
  /** The longest pause between two digits of one entry. */
  timeoutMs: number;
  onMatch: () => void;
}

/** Hears digits, one at a time, and tells when the last ones are the code. */
export function createDigitSequenceMatcher({ code, timeoutMs, onMatch }: DigitSequence) {
  let entry = '';
  let timeout: ReturnType<typeof setTimeout> | undefined;
  const reset = () => {
    clearTimeout(timeout);
    entry = '';
  };
  return {
    pushDigit(digit: string) {
      if (!/^\d$/.test(digit)) return;
      clearTimeout(timeout);
      timeout = setTimeout(reset, timeoutMs);
      entry = (entry + digit).slice(-code.length);
      if (entry !== code) return;
      reset();
      onMatch();
    },
    reset,
  };
}
