import type { ParseContext } from '@corvanta/shared/src/voice/app-state/ParseContext';
import type { UnderstoodPhrase } from '@corvanta/shared/src/voice/phrases/parseBestHypothesis';
import type { Microphone } from '#/platform/microphone/microphoneModel';
import type { AppToolExecutor } from '../tools/createAppToolExecutor';
import type { CloudFailure, EngineBreaker } from './enginePlanner';
import type { phoneSpeech } from './phoneSpeech';
import type { MintedCredential, UsageReport } from './usageMeter';

/** What listening needs to know of the app, read anew each time. */
export interface VoiceContext {
  /** Changes with the instructions and the tools. */
  key: string;
  instructions: string;
  tools: readonly object[];
  parse: ParseContext;
  /** Words that are likely to be said. */
  contextualStrings: string[];
}

export interface VoiceSessionServices {
  now: () => number;
  isOnline: () => Promise<boolean>;
  /** Calls the listener when the device loses its network. Returns a function that stops it. */
  onOffline: (listener: () => void) => () => void;
  requestMicPermission: () => Promise<boolean>;
  microphone: Pick<Microphone, 'open'>;
  /** The app makes a sound of its own, which is nobody's request. */
  isSounding: () => boolean;
  speech: typeof phoneSpeech;
  /** Outlives conversations. */
  breaker: { get: () => EngineBreaker; set: (breaker: EngineBreaker) => unknown };
  context: () => VoiceContext;
  subscribeContext: (listener: () => void) => () => void;
  parse: (hypotheses: readonly string[], context: ParseContext) => UnderstoodPhrase;
  executor: Pick<AppToolExecutor, 'execute' | 'reset'>;
  /** The device listens by itself, though the speech service could. */
  forcedLocal: () => boolean;
  /** Where the speech service is, and a right to one connection. */
  mintCredential: () => Promise<MintedCredential & { address: string }>;
  toCloudFailure: (error: unknown) => CloudFailure;
  reportUsage: (voiceSessionId: string, report: UsageReport) => Promise<unknown>;
  trace: (event: string, data?: Record<string, string | number | boolean>) => void;
}
