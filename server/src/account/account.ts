import type { FastifyRequest } from 'fastify';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { readChoice, readOptionalText, readRecord, readText } from '../input.ts';
import { Refusal } from '../refusal.ts';
import { accountsSchema, changeAccount, findAccount, toUserInfo } from './accounts.ts';
import { authenticate } from './authenticate.ts';
import { isGoodCode, outboxSchema } from './codes.ts';
import { readContact, readEmail, readPhone } from './contacts.ts';
import { secretSchema } from './secret.ts';
import { issueAppToken, refreshSession, revokeTokens, sessionsSchema, spendAppToken } from './sessions.ts';
import { changeSettings } from './settings.ts';
import {
  changePassword,
  logIn,
  requireAccount,
  resetPassword,
  sendCodeTo,
  signInWithCode,
  signUp,
} from './signIn.ts';

const bodyOf = (request: FastifyRequest) => readRecord(request.body);

/** Accounts, the sessions of their devices, and each person's own record. */
export const account: ServerModule = {
  schema: [accountsSchema, secretSchema, sessionsSchema, outboxSchema].join('\n'),

  routes: (api, context) => {
    api.post('/auth/signup', async (request) => answer(await signUp(context, bodyOf(request))));
    api.post('/auth/login', async (request) => answer(await logIn(context, bodyOf(request))));

    api.post('/auth/resend-confirmation-email', (request) => {
      sendCodeTo(context, readEmail(bodyOf(request)), 'signup');
      return answer();
    });
    api.post('/auth/phone-code', (request) => {
      const body = bodyOf(request);
      sendCodeTo(context, readPhone(body), readChoice(body, 'type', ['signup', 'login', 'recovery']));
      return answer();
    });
    api.post('/auth/verify-otp', (request) => {
      const body = bodyOf(request);
      readChoice(body, 'type', ['signup']);
      return answer(signInWithCode(context, readEmail(body), 'signup', body));
    });
    api.post('/auth/verify-phone-otp', (request) => {
      const body = bodyOf(request);
      const purpose = readChoice(body, 'type', ['signup', 'login']);
      return answer(signInWithCode(context, readPhone(body), purpose, body));
    });
    for (const path of ['/auth/validate-otp', '/auth/validate-phone-otp']) {
      api.post(path, (request) => {
        const body = bodyOf(request);
        const purpose = readChoice(body, 'type', ['signup', 'recovery']);
        const valid = isGoodCode(context, readContact(body).value, purpose, readText(body, 'token').trim());
        return answer({ valid });
      });
    }
    api.post('/auth/reset-password', async (request) => {
      await resetPassword(context, bodyOf(request));
      return answer();
    });
    api.post('/auth/change-password', async (request) => {
      await changePassword(context, authenticate(request).userId, bodyOf(request));
      return answer();
    });

    api.post('/auth/refresh-token', (request) => {
      const refreshed = refreshSession(context, readText(bodyOf(request), 'refreshToken'));
      if (!refreshed) throw new Refusal(401, 'Please sign in again.', 'session_ended');
      return answer(refreshed);
    });
    api.post('/auth/app-token', (request) => {
      const { userId } = authenticate(request);
      return answer({ appToken: issueAppToken(context, userId, readText(bodyOf(request), 'deviceId')) });
    });
    api.post('/auth/app-session', (request) => {
      const body = bodyOf(request);
      const session = spendAppToken(context, readText(body, 'appToken'), readText(body, 'deviceId'));
      if (!session) throw new Refusal(401, 'Please sign in again.', 'session_ended');
      return answer(session);
    });
    api.post('/auth/signout', (request) => {
      const body = bodyOf(request);
      revokeTokens(context, {
        refreshToken: readOptionalText(body, 'refreshToken'),
        appToken: readOptionalText(body, 'appToken'),
      });
      return answer();
    });

    api.get('/auth/features', () => answer({ phoneSignupEnabled: true, smsLoginEnabled: true }));
    const isFreeHandle = (value: string) => !findAccount(context, { column: 'user_name', value });
    api.get('/auth/availability', (request) => {
      const query = readRecord(request.query);
      const handle = readOptionalText(query, 'handle');
      const isAvailable = handle
        ? isFreeHandle(handle)
        : !findAccount(context, readContact(query))?.isConfirmed;
      return answer({ isAvailable });
    });
    api.get('/social-media/:platform/:handle/availability', (request) => {
      const target = readRecord(request.params);
      // Of other platforms nothing is known here, and nothing stands in a handle's way.
      return answer({
        isAvailable: target.platform !== 'CORVANTA' || isFreeHandle(readText(target, 'handle')),
      });
    });
    api.post('/feedback/login-screen-view', () => answer());

    api.get('/user', (request) => answer(toUserInfo(requireAccount(context, authenticate(request).userId))));
    api.patch('/user', (request) => {
      const { userId } = authenticate(request);
      changeSettings(context, userId, bodyOf(request));
      return answer(toUserInfo(requireAccount(context, userId)));
    });
    api.delete('/user/phone', (request) => {
      const { userId } = authenticate(request);
      const { email } = requireAccount(context, userId);
      if (!email) throw new Refusal(400, 'Add an email address first: you sign in with this number.');
      changeAccount(context, userId, { phone: null });
      return answer();
    });
  },
};
