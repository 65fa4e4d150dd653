import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { inTime } from '@corvanta/shared/src/utils/inTime';
import type { VoiceToolArgs, VoiceToolTurn } from '@corvanta/shared/src/voice/tools/VoiceToolCall';
import { createCapture } from './createCapture';
import {
  CLOSED_BREAKER,
  type CloudFailure,
  fallbackNotice,
  isRetryable,
  planEngine,
  recordCloudFailure,
} from './enginePlanner';
import { createPhoneEngine } from './createPhoneEngine';
import { type CloudLink, createConnector, isLink } from './createConnector';
import type { GptRealtimeSession } from './realtime/GptRealtimeSession';
import { createQuietSpell } from './createQuietSpell';
import { createSoundBuffer } from './soundBuffer';
import { createUsageMeter } from './usageMeter';
import type {
  StopReason,
  VoiceEngine,
  VoiceSessionController,
  VoiceSessionListener,
  VoiceStatus,
} from './VoiceSession';
import type { VoiceSessionServices } from './VoiceSessionServices';
import { createWatchdog } from './createWatchdog';

const ONLINE_WAIT_MS = 1500;
const RECOVERY_BASE_MS = 5000;
const RECOVERY_CAP_MS = 60_000;
const QUICK_DROP_MS = 8000;
const MOST_DROPS = 3;
const CONTEXT_DELAY_MS = 400;
const STOP_DELAY_MS = 600;

const MIC_BUSY = phrase('The microphone is busy. Close other apps using it and try again.');

/**
 * Runs the one conversation of the app. The speech service listens where it can be reached, else the device does, and
 * every step that has waited asks whether it still belongs to this conversation.
 */
export function createVoiceSessionController(
  services: VoiceSessionServices,
  listener: VoiceSessionListener,
): VoiceSessionController {
  const { now, executor, breaker, speech, trace } = services;
  const usage = createUsageMeter(services.reportUsage, now);
  const connector = createConnector(services, usage);
  const sound = createSoundBuffer();
  const capture = createCapture(services.microphone, hearSound);

  let token = 0;
  let isActive = false;
  let engine: VoiceEngine | null = null;
  let status: VoiceStatus = 'closed';
  let live: CloudLink | null = null;
  /** Won while the device listens: it takes over in the next pause. */
  let pending: CloudLink | null = null;
  /** Connections that are over, some of whose calls may still be carried out. */
  let released: GptRealtimeSession[] = [];
  /** What was said while nobody could hear it. */
  let held: string[] = [];
  let isReplay = false;
  let drops = { quick: 0, stalled: 0 };
  let liveSince = 0;
  let lastActivity = 0;
  let toolsInFlight = 0;
  let recoveries = 0;
  let contextTimer: ReturnType<typeof setTimeout> | undefined;
  let recoveryTimer: ReturnType<typeof setTimeout> | undefined;
  let stopFollowing = () => {};

  const phone = createPhoneEngine(services, listener, {
    isListening: () => isActive && engine === 'local',
    getStatus: () => status,
    setStatus,
    onPause: () => void promoteWhenIdle(),
    scheduleStop,
    fail,
    stop,
  });

  /** Whether this step no longer belongs to the conversation. */
  function begin() {
    const own = token;
    return () => own !== token || !isActive;
  }

  function setStatus(next: VoiceStatus) {
    if (next === status) return;
    status = next;
    listener.status(next, engine);
    if (next === 'thinking') watchdog.arm();
  }

  function fail(message: Phrase, reason: StopReason = 'error') {
    listener.error(message, 'fatal');
    setStatus('error');
    stop(reason);
  }

  /** Time for the last words to be seen. */
  function scheduleStop() {
    const isStale = begin();
    setTimeout(() => {
      if (!isStale()) stop('user');
    }, STOP_DELAY_MS);
  }

  const isReachable = () => inTime(services.isOnline(), ONLINE_WAIT_MS, () => true).catch(() => true);

  async function start() {
    if (isActive) return;
    isActive = true;
    token += 1;
    engine = null;
    drops = { quick: 0, stalled: 0 };
    recoveries = 0;
    isReplay = false;
    const isStale = begin();
    setStatus('starting');
    const [isAllowed, online] = await Promise.all([
      services.requestMicPermission().catch(() => false),
      isReachable(),
    ]);
    if (isStale()) return;
    if (!isAllowed) return fail(phrase('Microphone permission is required.'), 'permission');
    executor.reset();
    const plan = planEngine({
      online,
      breaker: breaker.get(),
      now: now(),
      localAvailable: speech.available(),
      forcedLocal: services.forcedLocal(),
    });
    if (plan.engine === 'none') {
      return fail(phrase('You are offline, and this phone cannot recognise speech on its own.'));
    }
    if (plan.engine === 'local') {
      trace('local-start', { reason: plan.reason });
      return startLocal({
        notice: fallbackNotice(plan.reason),
        online,
        canRecover: plan.reason !== 'forced',
      });
    }
    engine = 'cloud';
    await bringUpCloud(false);
  }

  function hearSound(chunk: string) {
    // Whoever is in the middle of a sentence is heard all the same.
    if (status !== 'hearing' && services.isSounding()) return;
    if (live) {
      live.connection.sendAudio(chunk);
      sound.keep(chunk);
    } else if (engine === 'cloud') held.push(chunk);
  }

  // The speech service.

  async function bringUpCloud(hasLostSocket: boolean) {
    const isStale = begin();
    const isOver = () => isStale() || engine !== 'cloud';
    const opening = capture.open().then((isOpen) => {
      if (isOver()) return isOpen;
      if (isOpen && status === 'starting') setStatus('listening');
      if (!isOpen) {
        connector.abandon();
        fail(MIC_BUSY);
      }
      return isOpen;
    });
    const link = await connector.acquire(begin(), toCallbacks);
    if (isOver()) {
      if (isLink(link)) link.connection.close();
      return;
    }
    if (!isLink(link)) {
      if (link) await cloudFailed(link, hasLostSocket);
      return;
    }
    const isOpen = await opening;
    if (isOver() || !isOpen) link.connection.close();
    else if (!link.connection.isReady) {
      link.connection.close();
      await cloudFailed('socket', hasLostSocket);
    } else goLive(link);
  }

  /** Nothing from a connection that is over counts, except the calls that it had made. */
  function toCallbacks(getOwn: () => GptRealtimeSession) {
    const isStale = begin();
    const isLive = () => !isStale() && live?.connection === getOwn();
    const whileLive =
      <Args extends unknown[]>(listen: (...args: Args) => void) =>
      (...args: Args) => {
        if (!isLive()) return;
        lastActivity = now();
        listen(...args);
      };
    return {
      onStatus: whileLive((next: string, extra?: { answered: string }) => {
        if (extra) {
          drops.stalled = 0;
          sound.answer(extra.answered);
        } else if (next === 'closed' || next === 'error') cloudDropped(false);
        else if (next === 'listening' || next === 'thinking') setStatus(next);
      }),
      onError: whileLive((message: Phrase, extra?: { transport: true }) => {
        if (!extra) listener.error(message);
      }),
      onHearing: whileLive((userItem: string) => {
        sound.begin(userItem);
        setStatus('hearing');
      }),
      onTranscript: whileLive(listener.transcript),
      onReply: whileLive((text: string) => listener.reply(phraseFromData(text))),
      async onToolCall(name: string, args: VoiceToolArgs, turn: VoiceToolTurn) {
        toolsInFlight += 1;
        watchdog.clear();
        usage.countToolCall();
        const result = await executor.execute(name, args, turn);
        toolsInFlight = Math.max(0, toolsInFlight - 1);
        lastActivity = now();
        if (isStale()) return result;
        listener.result(name, result);
        if (result.ok) quietSpell.beginAnew();
        if (result.control === 'stop') scheduleStop();
        watchdog.arm();
        return result;
      },
    };
  }

  function goLive(link: CloudLink) {
    live = link;
    engine = 'cloud';
    breaker.set(CLOSED_BREAKER);
    recoveries = 0;
    liveSince = now();
    lastActivity = now();
    const waiting = held;
    held = [];
    for (const chunk of waiting) link.connection.sendAudio(chunk);
    sound.take();
    if (isReplay && waiting.length > 0) sound.replay(waiting);
    else sound.keepWaiting(waiting);
    isReplay = false;
    status = status === 'starting' ? 'listening' : status;
    listener.status(status, engine);
    usage.run();
    quietSpell.begin();
    const stops = [
      services.subscribeContext(scheduleContextUpdate),
      // A dead line stays open for minutes, and nobody would hear what is said.
      services.onOffline(() => cloudDropped(false)),
    ];
    stopFollowing = () => stops.forEach((end) => end());
    scheduleContextUpdate();
  }

  /** The service hears of the app only when something has changed, and not at every key press. */
  function scheduleContextUpdate() {
    clearTimeout(contextTimer);
    contextTimer = setTimeout(() => {
      const { key, instructions, tools } = services.context();
      if (!live || live.contextKey === key) return;
      live.contextKey = key;
      live.connection.updateSession({ instructions, tools });
    }, CONTEXT_DELAY_MS);
  }

  const quietSpell = createQuietSpell({ isBusy: () => toolsInFlight > 0, notice: listener.notice, stop });

  const watchdog = createWatchdog({
    now,
    isOwed: () => live !== null && status === 'thinking' && toolsInFlight === 0,
    lastActivity: () => lastActivity,
    onQuiet(quietMs) {
      trace('watchdog', { quietMs });
      cloudDropped(true);
    },
  });

  function cloudDropped(stalled: boolean) {
    const wasQuick = now() - liveSince < QUICK_DROP_MS;
    isReplay = sound.isUnanswered;
    held = sound.take();
    unlinkCloud();
    drops = {
      quick: stalled ? drops.quick : wasQuick ? drops.quick + 1 : 0,
      stalled: stalled ? drops.stalled + 1 : 0,
    };
    trace('cloud-dropped', {
      replaying: isReplay,
      quickDrops: drops.quick,
      stalled,
      stalledDrops: drops.stalled,
    });
    if (drops.quick >= MOST_DROPS || drops.stalled >= MOST_DROPS) return void cloudFailed('socket', true);
    setStatus('listening');
    void bringUpCloud(true);
  }

  /** Ends the connection. What it had asked for is still carried out. */
  function unlinkCloud() {
    usage.pause();
    clearTimeout(contextTimer);
    stopFollowing();
    stopFollowing = () => {};
    watchdog.clear();
    if (live) {
      live.connection.release();
      released.push(live.connection);
    }
    live = null;
  }

  async function teardownCloud(reason: StopReason) {
    unlinkCloud();
    quietSpell.end();
    connector.abandon();
    usage.end(reason);
    held = [];
    sound.take();
    await capture.close();
  }

  async function cloudFailed(kind: CloudFailure, hasLostSocket: boolean) {
    if (!isActive || engine !== 'cloud') return;
    const isStale = begin();
    engine = null;
    breaker.set(recordCloudFailure(breaker.get(), now(), kind));
    const unheard = held;
    isReplay = false;
    await teardownCloud('error');
    if (isStale()) return;
    if (!speech.available()) {
      return fail(phrase('Voice could not start. Check your connection and try again.'));
    }
    trace('fallback', { failure: kind, lostSocket: hasLostSocket });
    await startLocal({
      notice: fallbackNotice(hasLostSocket ? 'socket' : kind),
      online: kind !== 'network',
      canRecover: isRetryable(kind),
      unheard,
    });
  }

  // The device alone.

  interface LocalStart {
    notice: Phrase | null;
    online: boolean;
    canRecover: boolean;
    unheard?: readonly string[];
  }

  async function startLocal({ notice, online, canRecover, unheard = [] }: LocalStart) {
    const isStale = begin();
    engine = 'local';
    recoveries = 0;
    if (!speech.available()) return fail(phrase('Voice needs a connection right now.'));
    if (notice) listener.notice(notice);
    listener.status(status, engine);
    await phone.begin({ online, unheard });
    if (isStale() || engine !== 'local') return;
    if (canRecover) scheduleRecovery();
    phone.listen();
  }

  function scheduleRecovery() {
    clearTimeout(recoveryTimer);
    if (services.forcedLocal()) return;
    const delay = Math.min(RECOVERY_CAP_MS, RECOVERY_BASE_MS * 2 ** recoveries);
    recoveryTimer = setTimeout(() => void recover(), delay);
  }

  /** Tries to get the service back while the device listens. */
  async function recover() {
    const isStale = begin();
    const isOver = () => isStale() || engine !== 'local';
    if (isOver()) return;
    recoveries += 1;
    const online = await isReachable();
    if (isOver()) return;
    if (!online) return scheduleRecovery();
    const link = await connector.connect(isStale, toCallbacks);
    if (isOver() || link === null) {
      if (isLink(link)) link.connection.close();
      return;
    }
    if (isLink(link)) {
      pending = link;
      await promoteWhenIdle();
      return;
    }
    usage.end('error');
    breaker.set(recordCloudFailure(breaker.get(), now(), link));
    if (isRetryable(link)) scheduleRecovery();
  }

  async function promoteWhenIdle() {
    if (!pending || !isActive || engine !== 'local' || phone.isBusy() || status !== 'listening') return;
    const isStale = begin();
    const link = pending;
    pending = null;
    phone.end();
    engine = 'cloud';
    const isOpen = await capture.open();
    if (isStale() || engine !== 'cloud') return link.connection.close();
    if (isOpen && link.connection.isReady) {
      trace('promoted');
      listener.notice(phrase('Connection is back, voice moved off your phone'));
      return goLive(link);
    }
    link.connection.close();
    usage.end('error');
    await capture.close();
    if (isStale()) return;
    engine = 'local';
    scheduleRecovery();
    phone.listen();
  }

  function stop(reason: StopReason = 'user') {
    if (!isActive) return;
    isActive = false;
    token += 1;
    clearTimeout(recoveryTimer);
    pending?.connection.close();
    pending = null;
    const microphoneClosed = teardownCloud(reason);
    for (const connection of released) connection.close();
    released = [];
    toolsInFlight = 0;
    if (engine === 'local') phone.end();
    engine = null;
    status = 'closed';
    listener.status(status, engine);
    listener.ended(reason, microphoneClosed);
  }

  return { start: () => void start(), stop };
}
