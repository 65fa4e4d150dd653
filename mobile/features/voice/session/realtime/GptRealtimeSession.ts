import { inEnglish, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { SPEECH_PROTOCOL } from '@corvanta/shared/src/voice/speechProtocol';
import type { VoiceToolTurn } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { openSocket } from '#/platform/socket/socket';
import type { Socket } from '#/platform/socket/socketModel';
import { readServiceEvent, type ServiceEvent, type ServiceResponse, toConfiguration } from './realtimeEvents';
import type { RealtimeSessionOptions, RealtimeStatus } from './RealtimeSessionOptions';
import { createTranscripts } from './transcripts';

interface Credential {
  clientSecret: string;
  model: string;
}

/** How long a call waits for the words that it answers. */
const HEARD_WAIT_MS = 1500;
/** A turn whose words take longer is answered without them. */
const WORDS_WAIT_MS = 2500;
const READY_WAIT_MS = 10_000;
const EVENT_TYPES_OF_WORDS = 'conversation.item.input_audio_transcription.';

/** One connection to the speech service. It asks for one response at a time, and for a short caption after tools ran. */
export class GptRealtimeSession {
  private readonly options: RealtimeSessionOptions;
  private socket: Socket | null = null;
  private ready = false;
  /** Nothing is carried out any more. */
  private disposed = false;
  /** The connection is over. What has arrived is still carried out. */
  private released = false;
  private status: RealtimeStatus = 'closed';
  private readyWaiters: ((isReady: boolean) => void)[] = [];
  /** Requests for responses: to a turn of the person, or for a caption. */
  private asks: { userItem: string | null }[] = [];
  private asking = false;
  private askStarted = false;
  private pendingToolOutputs = 0;
  private textSequence = 0;
  private readonly transcripts = createTranscripts();
  private readonly responseUsers = new Map<string, string>();
  private readonly heardItems = new Set<string>();
  private readonly wordsTimers = new Map<string, ReturnType<typeof setTimeout>>();
  private partial = '';
  /** The person's turn that began last. */
  private newestItem: string | undefined;
  /** The same turn until it is to be answered: somebody may still be speaking. */
  private openItem: string | undefined;
  private reply = '';
  /** Responses are dealt with in the order in which they arrived. */
  private batches: Promise<void> = Promise.resolve();

  constructor(options: RealtimeSessionOptions) {
    this.options = options;
  }

  async connect(address: string, { clientSecret, model }: Credential): Promise<void> {
    this.setStatus('connecting');
    if (!clientSecret) throw new Error('Server did not return a realtime session token');
    if (this.disposed) return;
    this.socket = openSocket(`${address}/v1/realtime?model=${encodeURIComponent(model)}`, {
      protocols: [SPEECH_PROTOCOL],
      token: clientSecret,
      onOpen: () => this.send(toConfiguration(this.options)),
      onText: (text) => {
        const event = readServiceEvent(text);
        if (event) this.handle(event);
      },
      onError: () => {
        this.options.onError(phrase('Realtime connection error'), { transport: true });
        this.setStatus('error');
      },
      onClose: () => {
        this.settleReadyWaiters(false);
        this.setStatus('closed');
      },
    });
  }

  get isReady(): boolean {
    return this.ready && !this.disposed && !this.released;
  }

  waitUntilReady(timeoutMs = READY_WAIT_MS): Promise<boolean> {
    if (this.isReady || this.disposed) return Promise.resolve(this.isReady);
    return new Promise((resolve) => {
      const settle = (isReady: boolean) => {
        clearTimeout(timer);
        this.readyWaiters = this.readyWaiters.filter((waiter) => waiter !== settle);
        resolve(isReady);
      };
      const timer = setTimeout(() => settle(false), timeoutMs);
      this.readyWaiters.push(settle);
    });
  }

  sendAudio(chunk: string) {
    this.send({ type: 'input_audio_buffer.append', audio: chunk });
  }

  updateSession({ instructions, tools }: Pick<RealtimeSessionOptions, 'instructions' | 'tools'>) {
    this.send({ type: 'session.update', session: { type: 'realtime', instructions, tools } });
  }

  /** A turn that is typed. */
  sendText(text: string) {
    if (!this.isReady || !text.trim()) return;
    this.textSequence += 1;
    const id = `cv_text_${this.textSequence}`;
    this.transcripts.finish(id, text.trim());
    const content = [{ type: 'input_text', text }];
    this.send({ type: 'conversation.item.create', item: { id, type: 'message', role: 'user', content } });
    this.ask(id);
  }

  /** Ends the connection. Calls that have arrived are still carried out: their turns won't be said again. */
  release() {
    this.released = true;
    this.settleReadyWaiters(false);
    this.wordsTimers.forEach((timer) => clearTimeout(timer));
    this.wordsTimers.clear();
    this.asks = [];
    this.socket?.close();
    this.socket = null;
  }

  /** Ends the session: from now on nothing is carried out. */
  close() {
    this.disposed = true;
    this.transcripts.end();
    this.pendingToolOutputs = 0;
    this.release();
  }

  private handle(event: ServiceEvent) {
    if (this.disposed || this.released) return;
    const { type, item_id: item } = event;
    if (type.startsWith(EVENT_TYPES_OF_WORDS)) return this.handleWords(type, event);
    switch (type) {
      case 'session.updated':
        if (this.ready) return;
        this.ready = true;
        this.settleReadyWaiters(true);
        this.setStatus('listening');
        return;
      case 'input_audio_buffer.speech_started':
        this.partial = '';
        this.newestItem = this.openItem = item;
        this.options.onHearing(item ?? '');
        return;
      case 'input_audio_buffer.committed':
        if (item)
          this.wordsTimers.set(
            item,
            setTimeout(() => this.answer(item), WORDS_WAIT_MS),
          );
        return;
      case 'response.created':
        this.askStarted = true;
        this.reply = '';
        this.noteUser(event.response);
        this.setStatus('thinking');
        return;
      case 'response.output_text.done':
        this.reply = event.text ?? '';
        if (this.reply.trim()) this.options.onReply(this.reply.trim());
        return;
      case 'response.done': {
        const { response = {} } = event;
        this.batches = this.batches.then(() => this.handleResponseDone(response));
        return;
      }
      case 'error':
        this.handleRefusal(event);
        return;
      default:
    }
  }

  private handleWords(type: string, { item_id: item, delta = '', transcript = '' }: ServiceEvent) {
    if (type.endsWith('delta')) {
      this.partial += delta;
      this.options.onTranscript(this.partial, false);
      return;
    }
    // Without a transcript the sound itself is answered.
    const hasWords = type.endsWith('failed') || transcript.trim() !== '';
    if (transcript.trim()) this.options.onTranscript(transcript.trim(), true);
    this.transcripts.finish(item, transcript.trim());
    if (item && hasWords) this.answer(item);
    else if (item) this.nothingSaid(item);
  }

  /** Once for each turn. */
  private answer(item: string) {
    const timer = this.wordsTimers.get(item);
    if (timer === undefined) return;
    clearTimeout(timer);
    this.wordsTimers.delete(item);
    this.ask(item);
  }

  /** A turn without words, such as a barbell that fell. */
  private nothingSaid(item: string) {
    if (!this.wordsTimers.has(item)) return;
    clearTimeout(this.wordsTimers.get(item));
    this.wordsTimers.delete(item);
    this.send({ type: 'conversation.item.delete', item_id: item });
    this.options.onStatus(this.status, { answered: item });
    // Nobody is heard any more, unless the next turn has begun.
    if (this.newestItem !== item) return;
    this.openItem = undefined;
    this.options.onStatus(this.status);
  }

  private noteUser({ id, metadata }: ServiceResponse = {}) {
    const item = metadata?.cv_user_item;
    if (id && item) this.responseUsers.set(id, item);
  }

  /** A refused configuration makes the session useless. A refused response ends, or the next would wait for ever. */
  private handleRefusal({ error }: ServiceEvent) {
    if (!this.ready) return this.settleReadyWaiters(false);
    if (!this.asking || this.askStarted) return;
    this.options.onError(phraseFromData(error?.message ?? inEnglish(UNFINISHED)));
    this.finishResponse();
  }

  private async handleResponseDone({ id = '', status, status_details, output = [] }: ServiceResponse) {
    if (this.disposed) return;
    const answered = this.responseUsers.get(id);
    this.responseUsers.delete(id);
    const tellAnswered = () => answered && this.options.onStatus(this.status, { answered });
    const calls = output.flatMap(({ type, name, call_id: callId, arguments: args = '' }) =>
      type === 'function_call' && name && callId ? { name, callId, args } : [],
    );
    if (status !== 'completed') {
      tellAnswered();
      if (status !== 'cancelled') {
        const told = status_details?.error?.message;
        this.options.onError(told ? phraseFromData(told) : UNFINISHED);
      }
    } else if (calls.length === 0) tellAnswered();
    if (status !== 'completed' || calls.length === 0) {
      this.finishResponse();
      return;
    }
    // From here on the turn must not be said again: its calls would be carried out twice.
    tellAnswered();
    this.pendingToolOutputs += calls.length;
    const needsWords = calls.some(({ name }) => this.options.heardTools?.has(name));
    const heard = await this.heardFor(answered, needsWords ? HEARD_WAIT_MS : 0);
    const turn: VoiceToolTurn = {
      responseId: id,
      ...(heard && { heard }),
      ...(answered && { userItem: answered }),
    };
    for (const { name, callId, args } of calls) {
      if (this.disposed) return;
      const result = await this.runTool(name, args, turn);
      if (this.disposed) return;
      const item = { type: 'function_call_output', call_id: callId, output: JSON.stringify(result) };
      this.send({ type: 'conversation.item.create', item });
      this.pendingToolOutputs -= 1;
    }
    if (this.asks.length === 0) this.asks.unshift({ userItem: null });
    this.finishResponse();
  }

  /** The model reads plain English. */
  private async runTool(name: string, json: string, turn: VoiceToolTurn): Promise<object> {
    try {
      const args: unknown = json ? JSON.parse(json) : {};
      const result = await this.options.onToolCall(name, isRecord(args) ? args : {}, turn);
      return { ...result, message: inEnglish(result.message) };
    } catch (error) {
      const message = (error instanceof Error && error.message) || 'Tool execution failed';
      return { ok: false, message };
    }
  }

  /** Each turn's words are handed out once. */
  private async heardFor(item: string | undefined, waitMs: number): Promise<string | undefined> {
    if (!item || this.heardItems.has(item)) return undefined;
    this.heardItems.add(item);
    return this.transcripts.take(item, waitMs);
  }

  private ask(userItem: string | null) {
    this.asks.push({ userItem });
    if (userItem && userItem === this.openItem) {
      this.openItem = undefined;
      // Also when it has to wait for the answer to the turn before, of which people were told long ago.
      this.status = 'thinking';
      this.options.onStatus('thinking');
    }
    this.pump();
  }

  private pump() {
    if (this.asking || !this.isReady) return;
    const next = this.asks.shift();
    if (!next) return;
    this.asking = true;
    this.askStarted = false;
    const response = next.userItem
      ? { metadata: { cv_user_item: next.userItem } }
      : { tool_choice: 'none', metadata: { cv_caption: '1' } };
    this.send({ type: 'response.create', response });
    this.setStatus('thinking');
  }

  private finishResponse() {
    this.asking = false;
    this.pump();
    if (!this.asking && this.pendingToolOutputs === 0) this.setStatus('listening');
  }

  private settleReadyWaiters(isReady: boolean) {
    this.ready = isReady;
    const waiters = this.readyWaiters;
    this.readyWaiters = [];
    for (const settle of waiters) settle(isReady);
  }

  private setStatus(status: RealtimeStatus) {
    if (this.disposed || this.released || status === this.status) return;
    this.status = status;
    // Whoever is speaking goes on being heard, whatever becomes of the turns before.
    const isAboutEarlierTurns = status === 'thinking' || status === 'listening';
    if (!this.openItem || !isAboutEarlierTurns) this.options.onStatus(status);
  }

  private send(event: object) {
    this.socket?.send(JSON.stringify(event));
  }
}

const UNFINISHED = phrase('Voice response did not finish. Please repeat your request.');
