import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getT } from '#/lib/localization/chosenLanguage';
import { ApiError } from './ApiError';

/**
 * Why something failed, for people: in the server's own words as the reader's language has them, also where there are
 * some for each field, or else in ours.
 * `fallback` is what to say of a failure that tells nothing.
 */
export function getErrorMessage(
  failure: unknown,
  fallback = getT()('Something went wrong. Please try again.'),
): string {
  if (typeof failure === 'string') return failure;
  const { error, message } = toRecord(failure);
  const body = toRecord(error);
  const ofFields = Object.values(toRecord(body.errors)).flat().filter(isText).filter(isFilled);
  const words = [body.message, body.title, body.error, ofFields.join('\n')].filter(isText).find(isFilled);
  if (words !== undefined) return inReadersLanguage(words);
  // A refusal without words has nothing but its status to tell.
  const isOurs = isText(message) && isFilled(message) && !(failure instanceof ApiError);
  return isOurs ? getT()(phraseFromData(message)) : fallback;
}

/** The server speaks English, a sentence on each line. */
function inReadersLanguage(words: string): string {
  const t = getT();
  return words
    .split('\n')
    .map((line) => t(phraseFromData(line)))
    .join('\n');
}

export type ApiErrorDetails = { status?: number; message: string };

/** Reads a status and a message to show from any failed call. */
export function getApiErrorDetails(failure: unknown): ApiErrorDetails {
  const record = toRecord(failure);
  const response = toRecord(record.response);
  const answered = toRecord(response.data);
  const body = toRecord(record.error ?? answered.error ?? response.data);
  const status = [body.status, record.status, response.status].find(isNumber);
  const message = isText(body.message) ? inReadersLanguage(body.message) : getErrorMessage(failure);
  return status === undefined ? { message } : { status, message };
}

/** The status of the server's answer, or undefined if there was none. */
export function getFailureStatus(failure: unknown): number | undefined {
  const { status, error } = toRecord(failure);
  return [status, toRecord(error).status].find(isNumber);
}

/** The server doesn't know the operation, and so says nothing about what was asked for. */
const isUnknownOperation = (failure: unknown) => toRecord(toRecord(failure).error).code === 'no_route';

/** The server's word that something is gone. */
export const isGoneFailure = (failure: unknown) =>
  getFailureStatus(failure) === 404 && !isUnknownOperation(failure);

/** For what is to be gone. After a lost answer, it already is. */
export function passIfGone(failure: unknown) {
  if (!isGoneFailure(failure)) throw failure;
}

/** The server's word that something is gone, or isn't for this person. Asking again changes nothing. */
export const isRefusedForGood = (failure: unknown) =>
  [403, 404, 410].includes(getFailureStatus(failure) ?? 0) && !isUnknownOperation(failure);

/** The failure's own text, from which its kind can be read. Empty if it has none. */
export function getFailureMessage(failure: unknown): string {
  const { message, error } = toRecord(failure);
  const candidates = failure instanceof Error ? [message] : [failure, toRecord(error).message, message];
  return candidates.filter(isText).find((text) => text.trim() !== '') ?? '';
}

const isNumber = (value: unknown) => typeof value === 'number';
const isText = (value: unknown) => typeof value === 'string';
const isFilled = (text: string) => text.trim() !== '';
