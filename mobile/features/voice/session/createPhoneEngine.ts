import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { createTurns } from '#/lib/turns/createTurns';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { QUIET_SPELL_MS } from './createQuietSpell';
import { dangerText, helpText, missedHint } from './phraseHelp';
import type { StopReason, VoiceSessionListener, VoiceStatus } from './VoiceSession';
import type { VoiceSessionServices } from './VoiceSessionServices';

const RESTART_MS = 150;
const RESTART_CAP_MS = 2000;
/** Half a second of sound, in characters of its Base64. */
const LEAST_HELD = 32_000;

/** Their end follows anyway, and says nothing new. */
const IGNORED_ERRORS = new Set(['no-speech', 'aborted', 'speech-timeout']);
const FATAL_ERRORS: Readonly<Partial<Record<string, Phrase>>> = {
  'not-allowed': phrase('Microphone permission is required.'),
  'service-not-allowed': phrase('Speech recognition is switched off on this device.'),
  'audio-capture': phrase('The microphone is busy. Close other apps using it and try again.'),
};

interface Conversation {
  isListening: () => boolean;
  getStatus: () => VoiceStatus;
  setStatus: (status: VoiceStatus) => void;
  /** Nothing is said or done at this moment. */
  onPause: () => void;
  scheduleStop: () => void;
  fail: (message: Phrase, reason?: StopReason) => void;
  stop: (reason: StopReason) => void;
}

/** Listens with the device's own recogniser, pass after pass, and does what its phrases say. */
export function createPhoneEngine(
  { speech, context, parse, executor, now, trace }: VoiceSessionServices,
  listener: VoiceSessionListener,
  conversation: Conversation,
) {
  const { isListening, getStatus, setStatus } = conversation;
  /** Each start has its own, so that nothing of an earlier one goes on. */
  let run = Symbol('run');
  let inTurn = createTurns();
  let phrases = 0;
  let onDevice = false;
  let hasHeard = false;
  let emptyPasses = 0;
  let lastSpeech = 0;
  let restart: ReturnType<typeof setTimeout> | undefined;

  const isBusy = () => phrases > 0;
  const isOver = (own: symbol) => own !== run || !isListening();

  /** The sound that the speech service did not get is heard first. */
  async function begin({ online, unheard }: { online: boolean; unheard: readonly string[] }) {
    run = Symbol('run');
    const own = run;
    inTurn = createTurns();
    phrases = 0;
    emptyPasses = 0;
    onDevice = !online && speech.supportsOnDevice();
    lastSpeech = now();
    const length = unheard.reduce((sum, chunk) => sum + chunk.length, 0);
    if (!speech.canTranscribe() || length < LEAST_HELD) return;
    const { contextualStrings } = context();
    const sentences = await speech.transcribe(unheard, { contextualStrings, onDevice }).catch(() => []);
    trace('held-speech', { utterances: sentences.length });
    for (const sentence of sentences) if (!isOver(own)) await handleFinal(sentence);
  }

  function listen() {
    const own = run;
    clearTimeout(restart);
    if (isOver(own)) return;
    hasHeard = false;
    const unlessOver =
      <Args extends unknown[]>(handle: (...args: Args) => void) =>
      (...args: Args) => {
        if (!isOver(own)) handle(...args);
      };
    try {
      speech.start(
        { contextualStrings: context().contextualStrings, onDevice },
        {
          onStart: unlessOver(() => {
            if (!isBusy()) setStatus('listening');
          }),
          onSpeechStart: unlessOver(() => {
            lastSpeech = now();
            if (!isBusy()) setStatus('hearing');
          }),
          onPartial: unlessOver((text: string) => {
            hasHeard = true;
            lastSpeech = now();
            listener.transcript(text, false);
          }),
          onFinal: unlessOver((texts: string[]) => void handleFinal(texts)),
          onVolume: unlessOver((volume: number) =>
            listener.level(Math.min(1, Math.max(0, (volume + 2) / 12))),
          ),
          onError: unlessOver(handleError),
          onEnd: unlessOver(() => {
            emptyPasses = hasHeard ? 0 : emptyPasses + 1;
            if (getStatus() === 'hearing') setStatus('listening');
            scheduleRestart();
            conversation.onPause();
          }),
        },
      );
    } catch (failure) {
      reportUnexpected(failure);
      conversation.fail(phrase('Speech recognition could not start.'));
    }
  }

  function handleError(code: string) {
    if (IGNORED_ERRORS.has(code)) return;
    const fatal = FATAL_ERRORS[code];
    if (code === 'network' && !onDevice && speech.supportsOnDevice()) onDevice = true;
    else if (code === 'language-not-supported' && onDevice) onDevice = false;
    else if (fatal) return conversation.fail(fatal, code === 'not-allowed' ? 'permission' : 'error');
    else emptyPasses += 1;
    scheduleRestart();
  }

  function scheduleRestart() {
    if (now() - lastSpeech > QUIET_SPELL_MS) {
      listener.notice(phrase('Stopped listening after a quiet spell'));
      return conversation.stop('idle');
    }
    clearTimeout(restart);
    restart = setTimeout(listen, Math.min(RESTART_CAP_MS, RESTART_MS * 2 ** Math.max(0, emptyPasses - 1)));
  }

  /** Phrases take turns: the second may be about what the first has done. */
  async function handleFinal(texts: string[]) {
    const own = run;
    const [best] = texts;
    hasHeard = true;
    lastSpeech = now();
    emptyPasses = 0;
    if (!best) return;
    phrases += 1;
    listener.transcript(best, true);
    setStatus('thinking');
    const isStopping = await inTurn(() => (isOver(own) ? Promise.resolve(false) : carryOut(texts, own)));
    if (own !== run) return;
    phrases -= 1;
    if (isStopping || isBusy() || isOver(own)) return;
    setStatus('listening');
    conversation.onPause();
  }

  /** True when the person has asked to stop. */
  async function carryOut(texts: string[], own: symbol): Promise<boolean> {
    const danger = dangerText(texts[0] ?? '');
    if (danger) {
      listener.reply(danger);
      return false;
    }
    const { parse: known } = context();
    const { help, calls } = parse(texts, known);
    if (help) listener.reply(helpText(known));
    else if (calls.length === 0) listener.error(missedHint(known), 'missed');
    for (const { name, args } of calls) {
      const result = await executor.execute(name, args);
      if (isOver(own)) return false;
      listener.result(name, result);
      if (result.control === 'stop') {
        conversation.scheduleStop();
        return true;
      }
      if (!result.ok) return false;
    }
    return false;
  }

  return {
    begin,
    listen,
    isBusy,
    /** Gives the microphone back. */
    end() {
      run = Symbol('over');
      clearTimeout(restart);
      phrases = 0;
      try {
        speech.abort();
      } catch {
        // It was not listening.
      }
    },
  };
}
