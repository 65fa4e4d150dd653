import type { OperationName } from '@corvanta/shared/src/api/operations/operations';
import type { FastifyInstance } from 'fastify';
import { authenticate, authenticateAs } from '../account/authenticate.ts';
import { Refusal } from '../refusal.ts';
import { routeOf } from './route.ts';

/** Called before there is a session, or to get one. */
const OPEN: OperationName[] = [
  'getHealth',
  'trackLoginScreenView',
  'registerUser',
  'resendConfirmationEmail',
  'resetPassword',
  'loginUser',
  'sendPhoneCode',
  'verifyOTP',
  'verifyPhoneOTP',
  'validateOTP',
  'validatePhoneOTP',
  'refreshToken',
  'createAppSession',
  'signout',
  'getAuthFeatures',
  'getAccountAvailability',
  'validateSocialMediaUsername',
  'getWelcomeFaces',
];

/** Not everything below /admin is for staff: people fit the muscle map and make recipes there. */
const STAFF_PATHS =
  /^\/admin\/(creator-profiles|discover|exercise-audio|feed-posts|meal-plans|running-plans|ambassadors|user-map|user-report|gym-)/;

const STAFF: OperationName[] = ['seedGoalCatalog', 'assignUserCreatorProfile'];

const toKey = ({ method, url }: { method: string; url: string }) => `${method} ${url}`;

const open = new Set(OPEN.map((name) => toKey(routeOf(name))));
const staff = new Set(STAFF.map((name) => toKey(routeOf(name))));

/** Who may call what. It holds for every route, so that none can forget to ask. */
export function requireAccess(api: FastifyInstance) {
  api.addHook('onRequest', async (request) => {
    const url = request.routeOptions.url?.slice(api.prefix.length);
    if (!url || url === '/*' || url.startsWith('/content/')) return;
    const key = toKey({ method: request.method, url });
    if (open.has(key)) return;
    const isStaffOnly = staff.has(key) || STAFF_PATHS.test(url);
    const caller = isStaffOnly ? authenticateAs('Admin', request) : authenticate(request);
    const account = request.headers['x-coaching-account-id'];
    if (account && account !== caller.userId) {
      throw new Refusal(403, 'This coaching account is not yours.', 'not_your_account');
    }
  });
}
