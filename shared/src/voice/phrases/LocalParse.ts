import type { VoiceToolArgs, VoiceToolCall } from '../tools/VoiceToolCall.ts';
import type { VoiceToolName } from '../tools/voiceTools.table.ts';

export type ParseDomain = 'session' | 'navigation' | 'water' | 'body' | 'goals' | 'workout' | 'food';

/** One way to understand what was said. */
export interface LocalParse {
  /** None for the question what can be said. */
  calls: VoiceToolCall[];
  /** From 0 to 1, on one scale for all parsers. */
  confidence: number;
  domain: ParseDomain;
}

/** Nothing is done on a weaker reading. */
export const LOCAL_PARSE_THRESHOLD = 0.5;

export const reading = (
  domain: ParseDomain,
  name: VoiceToolName,
  args: VoiceToolArgs,
  confidence: number,
): LocalParse => ({ calls: [{ name, args }], confidence, domain });

/** A number of a pattern, for patterns made of parts. */
export const N = String.raw`\d+(?:\.\d+)?`;

/** A pattern that has to fit the whole text. Blanks in its source stand for themselves. */
export const whole = (source: string) => new RegExp(`^(?:${source})$`);
