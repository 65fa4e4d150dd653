export interface EarlyVisit {
  /** The greeting has been on the screen, so it needn't come in any more. */
  isGreeted: boolean;
  /** What the person has pressed there already. */
  choice: 'begin' | 'signIn' | null;
}
