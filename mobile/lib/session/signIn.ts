/*
 * Signs people in with a password or a code, and turns the server's answers into session state and
 * an outcome for the caller. Both ways run inside `runOperation` and hand an answer with an access
 * token to `enterSession`. If the server wants the contact confirmed first, `askForCode` puts the
 * contact into the session state and keeps the password in memory. The confirming functions then
 * send that password along with the code, and `resendPendingVerification` reads the contact from
 * the state.
 */
import { type Phrase, phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import type { SignInAnswer } from '@corvanta/shared/src/account/AuthData';
import {
  classifyIdentifier,
  type IdentifierKind,
  normalizeIdentifier,
} from '@corvanta/shared/src/account/contact';
import type { ApiAnswer } from '@corvanta/shared/src/api/client';
import { loginUser } from '@corvanta/shared/src/api/client/loginUser.generated';
import { registerUser } from '@corvanta/shared/src/api/client/registerUser.generated';
import { resendConfirmationEmail } from '@corvanta/shared/src/api/client/resendConfirmationEmail.generated';
import { sendPhoneCode } from '@corvanta/shared/src/api/client/sendPhoneCode.generated';
import { verifyOTP } from '@corvanta/shared/src/api/client/verifyOTP.generated';
import { verifyPhoneOTP } from '@corvanta/shared/src/api/client/verifyPhoneOTP.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getFailureMessage } from '#/lib/client/apiErrors';
import { getDeviceRegion } from '#/lib/localization/getDeviceRegion';
import { friendlyAuthMessage } from './authErrors';
import { addAuthBreadcrumb, maskPhone, reportAuthAnomaly, reportAuthFailure } from './authReports';
import { enterSession } from './enterSession';
import { runOperation } from './runOperation';
import { changeSession, type CodeChannel, sessionState } from './sessionState';

/**
 * With the channel 'sms', `email` holds a phone number. 'failed' carries no reason, because
 * messages go through `fail`.
 */
export type LoginOutcome =
  | { status: 'authenticated' }
  | { status: 'failed' }
  | { status: 'verification-required'; email: string; channel: CodeChannel };

const SIGNED_OUT_CALL = { useAuth: false };
/**
 * Matched anywhere in the server's message, in upper or lower case. If the server's wording
 * changes, only `emailVerified: false` still leads to the code screen.
 */
const ASKS_FOR_CODE =
  /email verification required|phone verification required|check your email to verify your account|check your texts for a verification code/i;

/** The identifier is an e-mail address, a phone number or a user name. */
export function login(identifier: string, password: string): Promise<LoginOutcome> {
  // The kind comes first because normalizing depends on it. The device's region is passed for
  // numbers typed without a country code, such as '202 555 0123'.
  const kind = classifyIdentifier(identifier);
  const contact = normalizeIdentifier(identifier, kind, getDeviceRegion());
  addAuthBreadcrumb('login:attempt', { identifierKind: kind });
  return signInWithPassword({
    stage: 'login',
    ask: () => loginUser({ identifier: contact, kind, password }, SIGNED_OUT_CALL),
    contact,
    password,
    kind,
    anomaly: 'signin returned no access token',
    emptyAnswer: phrase('Login failed, no access token received'),
    fallback: phrase("Those login details aren't right. Please check them and try again."),
  });
}

/** An empty e-mail address signs up by phone; an empty user name chooses none. */
export function signup(
  email: string,
  password: string,
  userName: string,
  { phone = '' }: { phone?: string } = {},
): Promise<LoginOutcome> {
  // If both are given, the e-mail address wins and the phone number is ignored.
  const kind = email ? 'email' : 'phone';
  const contact = normalizeIdentifier(email || phone, kind);
  // Gives `{ email, password, userName }` or `{ phone, password }`, for example. An empty user
  // name is left out and not sent as ''.
  const body = { [kind]: contact, password, ...(userName && { userName }) };
  return signInWithPassword({
    stage: 'signup',
    ask: () => registerUser(body, SIGNED_OUT_CALL),
    contact,
    password,
    kind,
    anomaly: 'signup returned no access token',
    emptyAnswer: phrase("We couldn't create your account. Please try again."),
    fallback: phrase("We couldn't create your account. Please try again."),
  });
}

type PasswordSignIn = {
  stage: string;
  /**
   * A function, so that the request starts only once `runOperation` runs the operation.
   */
  ask: () => Promise<ApiAnswer<SignInAnswer>>;
  contact: string;
  password: string;
  kind: IdentifierKind;
  /**
   * Goes to the reports only. People see the server's message or, without one, `emptyAnswer`;
   * `fallback` is for calls that threw.
   */
  anomaly: string;
  emptyAnswer: Phrase;
  fallback: Phrase;
};

function signInWithPassword(signIn: PasswordSignIn): Promise<LoginOutcome> {
  const { stage, contact, password, kind } = signIn;
  const who = { identifier: kind === 'phone' ? maskPhone(contact) : contact, identifierKind: kind };
  return runOperation(async ({ session, fail }) => {
    try {
      const { data, message } = await signIn.ask();
      if (data?.accessToken) {
        // No message is added here, since `enterSession` was given `fail` itself.
        if (!(await enterSession(data, session, fail))) return { status: 'failed' };
        addAuthBreadcrumb(`${stage}:success`);
        return { status: 'authenticated' };
      }
      // Has to come before the report: an answer without a token is normal while a contact is
      // unconfirmed, and no anomaly.
      if (needsCode(data, message)) return askForCode(data, contact, password);
      reportAuthAnomaly(stage, signIn.anomaly, { ...who, responseMessage: message ?? null });
      fail(message ? phraseFromData(message) : signIn.emptyAnswer);
    } catch (failure) {
      // The demand for a code can also arrive as a failed call. Its data is looked for under
      // `error` first, then on the failure itself.
      const refusal = toRecord(toRecord(failure).error).data ?? toRecord(failure).data;
      if (needsCode(toRecord(refusal), getFailureMessage(failure)))
        return askForCode(toRecord(refusal), contact, password);
      reportAuthFailure(stage, failure, who);
      fail(friendlyAuthMessage(failure, signIn.fallback));
    }
    return { status: 'failed' };
  });
}

/**
 * A token settles it, whatever the message says. A missing `emailVerified` doesn't count as false:
 * `{}` without a message needs no code, while `{ emailVerified: false }` does.
 */
const needsCode = (answer: SignInAnswer | undefined, message = '') =>
  !answer?.accessToken && (answer?.emailVerified === false || ASKS_FOR_CODE.test(message));

/**
 * The password that was typed last with a contact which isn't confirmed yet. Where somebody else has signed up with it, too,
 * the account has none, and takes this one with the code.
 */
let awaitingCode: { contact: string; password: string } | null = null;

/**
 * Compares the exact text, so the contact must come back as `askForCode` stored it. For another
 * contact, or after a new start of the app, the code goes without a password.
 */
const passwordFor = (contact: string) =>
  awaitingCode?.contact === contact ? { password: awaitingCode.password } : {};

function askForCode(answer: SignInAnswer | undefined, typedContact: string, password: string): LoginOutcome {
  const channel = answer?.verificationMethod === 'sms' ? 'sms' : 'email';
  const { phoneNumber, email: address } = toRecord(answer?.userInfo);
  // The server's contact is preferred because the person may have typed a user name. Whoever logs
  // in as 'ada' then waits for a code at the address in `userInfo`; the typed text serves only if
  // that is missing or empty.
  const known = channel === 'sms' ? phoneNumber : address;
  const email = typeof known === 'string' && known ? known : typedContact;
  awaitingCode = { contact: email, password };
  addAuthBreadcrumb('login:verification-required', { channel });
  // Also removes the error of an earlier attempt.
  changeSession({ pendingVerificationEmail: email, pendingVerificationChannel: channel, error: null });
  return { status: 'verification-required', email, channel };
}

/**
 * Returns nothing about success: the caller finds the result in the session state.
 */
export async function verifyEmailCode(email: string, code: string): Promise<void> {
  const contact = email.trim();
  await signInWithCode({
    stage: 'verify-email',
    ask: () =>
      verifyOTP(
        { email: contact, token: code.trim(), type: 'signup', ...passwordFor(contact) },
        SIGNED_OUT_CALL,
      ),
    who: { email: contact },
    anomaly: 'verifyOTP returned no access token',
    emptyAnswer: phrase('Verification failed'),
    explain: explainRefusedCode,
  });
}

export async function verifyPhoneCode(phone: string, code: string): Promise<void> {
  // Only trimmed, not normalized, so it expects the number in the form of the pending contact.
  const contact = phone.trim();
  await signInWithCode({
    stage: 'phone-verify',
    ask: () =>
      verifyPhoneOTP(
        { phone: contact, token: code.trim(), type: 'signup', ...passwordFor(contact) },
        SIGNED_OUT_CALL,
      ),
    who: { identifier: maskPhone(contact), identifierKind: 'phone' },
    anomaly: 'verifyPhoneOTP returned no access token',
    emptyAnswer: phrase('Verification failed'),
    explain: explainRefusedCode,
  });
}

/** Returns true once the person is signed in. */
export async function verifySmsLoginCode(phone: string, code: string): Promise<boolean> {
  const contact = phone.trim();
  const isSignedIn = await signInWithCode({
    stage: 'sms-login',
    // No password goes along, as this code replaces it.
    ask: () => verifyPhoneOTP({ phone: contact, token: code.trim(), type: 'login' }, SIGNED_OUT_CALL),
    who: { identifier: maskPhone(contact), identifierKind: 'phone' },
    anomaly: 'verify returned no access token',
    emptyAnswer: phrase('Sign in failed. Please try again.'),
    explain: (failure) =>
      friendlyAuthMessage(
        failure,
        phrase('That code is incorrect or has expired. Request a new one and try again.'),
      ),
  });
  if (isSignedIn) addAuthBreadcrumb('sms-login:success');
  return isSignedIn;
}

function explainRefusedCode(failure: unknown): Phrase {
  const message = getFailureMessage(failure);
  return message ? phraseFromData(message) : phrase('Verification failed');
}

type CodeSignIn = {
  stage: string;
  /**
   * Builds the request when called, and so reads the remembered password before an accepted code
   * clears it.
   */
  ask: () => Promise<ApiAnswer<SignInAnswer>>;
  who: { email: string } | { identifier: string; identifierKind: 'phone' };
  anomaly: string;
  emptyAnswer: Phrase;
  explain: (failure: unknown) => Phrase;
};

const signInWithCode = ({ stage, ask, who, anomaly, emptyAnswer, explain }: CodeSignIn): Promise<boolean> =>
  runOperation(async ({ session, fail }) => {
    try {
      const { data, message } = await ask();
      if (data?.accessToken) {
        // Dropped only once the server has accepted a code. After a refused one it stays, and the
        // next attempt sends it again.
        awaitingCode = null;
        // The `await` matters: without it, a rejection from `enterSession` would bypass the
        // `catch` below and be neither reported nor explained.
        return await enterSession(data, session, fail);
      }
      reportAuthAnomaly(stage, anomaly, { ...who, responseMessage: message ?? null });
      fail(message ? phraseFromData(message) : emptyAnswer);
    } catch (failure) {
      reportAuthFailure(stage, failure, who);
      fail(explain(failure));
    }
    return false;
  });

/** Returns true when a new code was sent to the pending contact. */
export async function resendPendingVerification(): Promise<boolean> {
  const { pendingVerificationEmail: contact, pendingVerificationChannel: channel } =
    sessionState.getSnapshot();
  // Nothing is pending, so no request is made.
  if (!contact) return false;
  try {
    if (channel === 'sms') await sendPhoneCode({ phone: contact, type: 'signup' }, SIGNED_OUT_CALL);
    else await resendConfirmationEmail({ email: contact }, SIGNED_OUT_CALL);
    return true;
  } catch (failure) {
    // The failure isn't put into the session state; the caller learns of it only from the false.
    reportAuthFailure('resend-code', failure, { identifierKind: channel === 'sms' ? 'phone' : 'email' });
    return false;
  }
}
