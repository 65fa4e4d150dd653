import type { EngineContext } from '../decideFills.ts';
import type { Lexicon } from '../Lexicon.ts';
import type { ItemSpec } from '../types.ts';
import type { Connector } from '../language/MealLanguage.ts';
import type { Mention } from './Mention.ts';

export interface ParseContext extends EngineContext {
  lexicon: Lexicon;
  /** What was described before. */
  items: readonly ItemSpec[];
  focus?: string | undefined;
  text: string;
  nextKey: () => string;
}

/** A mention that became an item while the line is read. */
export interface ParseEntry {
  spec: ItemSpec;
  mention: Mention;
  /** Later mentions join it, as after "with". */
  attaching?: Connector;
  /** It would have had a food that isn't wanted. */
  lacks?: true;
  /** The entry that named what this is a kind of. */
  heading?: ParseEntry;
  /** It went into another entry. */
  consumed?: boolean;
}
