import { inEnglish, type Phrase } from '@corvanta/shared/src/localization/phrase';

/** A goal can't be changed like that. The reason is for the person. */
export class GoalRefusal extends Error {
  override readonly name = 'GoalRefusal';
  readonly reason: Phrase;
  constructor(reason: Phrase) {
    super(inEnglish(reason));
    this.reason = reason;
  }
}
