/*
 * Builds the handlers that answer the watch, joining the workout and day requests with those for
 * activities, food, voice and heart rate. The fields of a request arrive unchecked, so a handler
 * tests them before it passes them on, and answers with DONE or a refusal. Food is the one case
 * where the answer comes before the work is over: the note is queued first and processed
 * afterwards with the given tools.
 */
import { isYmd } from '@corvanta/shared/src/utils/localDay';
import { toWatchActivityRequest } from '@corvanta/shared/src/watch/watchActivities';
import type { WatchRpcResult } from '@corvanta/shared/src/watch/watchContract';
import { heartRateSettings } from '#/features/activity/heart-rate/heartRateSettings';
import { LAPSE_MS, pushHeartRateReading } from '#/features/activity/heart-rate/heartRateState';
import { getShowInFeed } from '#/features/activity/finished-recordings/showInFeed';
import { getVoiceIdentity } from '#/features/voice/app-state/voiceIdentity';
import { dispatchWatchVoiceCommand, dispatchWatchVoiceListening } from '#/features/voice/watch/voiceBridge';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import type { WatchRpcHandlers } from '../bridge/createWatchRpcRouter';
import {
  enqueueWatchFoodVoiceLog,
  type FoodNoteTools,
  processFoodNotes,
} from '../food-notes/processFoodNotes';
import { dayRequests } from './dayRequests';
import { normalizeUuid } from './normalizeUuid';
import { refuse } from './refuse';
import { saveActivityToOutbox } from './saveActivityToOutbox';
import { workoutRequests } from './workoutRequests';

/**
 * Both limits are inclusive and apply to the rounded value: 19.5 becomes 20 and passes, 300.5
 * becomes 301 and is refused.
 */
const LOWEST_BPM = 20;
const HIGHEST_BPM = 300;

const DONE: WatchRpcResult = { ok: true };

/**
 * NaN stands both for a value that is no string and for text that is no date, so callers need one
 * check.
 */
const readInstant = (value: unknown) => (typeof value === 'string' ? Date.parse(value) : Number.NaN);

/** Does each thing that the watch can ask for with what the app's own screens use. */
export const createWatchRequests = (tools: FoodNoteTools): WatchRpcHandlers => ({
  ...workoutRequests,
  ...dayRequests,

  async importActivity({ activity }) {
    if (!getVoiceIdentity()) return refuse('signed-out');
    await saveActivityToOutbox({ ...toWatchActivityRequest(activity), showInFeed: getShowInFeed() });
    return DONE;
  },

  async logFoodByVoice({ voiceLogId, transcript, audioUri, capturedAt, date }) {
    const id = normalizeUuid(voiceLogId);
    // A transcript of nothing but spaces counts as none, so the recording must then carry the
    // note.
    const said = typeof transcript === 'string' && transcript.trim() ? transcript.trim() : undefined;
    const recording = typeof audioUri === 'string' && audioUri ? audioUri : undefined;
    const isDated = typeof capturedAt === 'string' && !Number.isNaN(readInstant(capturedAt)) && isYmd(date);
    if (!id || !isDated || !(said ?? recording)) return refuse('invalid-voice-log');
    // Awaited, so that the watch is told it is done only once the note is in the queue.
    await enqueueWatchFoodVoiceLog({
      voiceLogId: id,
      capturedAt,
      date,
      ...(said && { transcript: said }),
      ...(recording && { audioUri: recording }),
    });
    // The note is safe. Understanding it may take a while, or a connection.
    processFoodNotes(tools).catch(reportUnexpected);
    return DONE;
  },

  // Anything but a literal true is passed on as false.
  setVoice: ({ active }) =>
    dispatchWatchVoiceListening(active === true) ? DONE : refuse('voice-unavailable'),

  async voiceCommand({ text }) {
    const command = typeof text === 'string' ? text.trim() : '';
    if (!command) return refuse('empty-command');
    const { ok, message } = await dispatchWatchVoiceCommand(command);
    return ok ? DONE : refuse(message);
  },

  heartRate({ bpm, measuredAt }) {
    const beats = typeof bpm === 'number' ? Math.round(bpm) : Number.NaN;
    // The condition is written as a negation because NaN fails both comparisons and must be
    // refused as well.
    if (!(beats >= LOWEST_BPM && beats <= HIGHEST_BPM)) return refuse('implausible-bpm');
    // Checked before the age: with NaN the reading would merely count as old and be answered as
    // done.
    const atMs = readInstant(measuredAt);
    if (Number.isNaN(atMs)) return refuse('invalid-timestamp');
    // One that waited for the connection says nothing about the heart now.
    const isCurrent = Date.now() - atMs <= LAPSE_MS;
    // A reading that is too old, or not wanted by the settings, is dropped but still answered as
    // done.
    if (isCurrent && heartRateSettings.getSnapshot().useWatch) {
      pushHeartRateReading({ bpm: beats, source: 'watch', measuredAt: atMs, contact: 'unsupported' });
    }
    return DONE;
  },
});
