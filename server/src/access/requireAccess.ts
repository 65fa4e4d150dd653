import type { OperationName } from '@corvanta/shared/src/api/operations/operations';
import type { FastifyInstance } from 'fastify';
import { openAccess } from './access.ts';
import { authenticate, authenticateAs } from '../account/authenticate.ts';
import { Refusal } from '../refusal.ts';
import { routeOf } from '../routes/route.ts';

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
  'getGymLocations',
];

/** What lies below /admin is for staff, but for these: people fit their own muscle map and make recipes there. */
const FOR_EVERYBODY: OperationName[] = [
  'generateMuscleDiagramBodyImages',
  'getMuscleDiagramBodyImageGenerationStatus',
  'removeMuscleDiagramBodyImageBackground',
  'getMyMuscleDiagramPersonalization',
  'clearMuscleDiagramPersonalization',
  'saveMuscleDiagramPersonalizationView',
  'generateRecipe',
  'generateRecipeFromPhoto',
  'generateRecipeImage',
  'saveGeneratedRecipe',
];

const STAFF: OperationName[] = ['seedGoalCatalog', 'assignUserCreatorProfile', 'getCreatorProfileLab'];

const toKey = ({ method, url }: { method: string; url: string }) => `${method} ${url}`;

const toKeys = (names: OperationName[]) => new Set(names.map((name) => toKey(routeOf(name))));

const open = toKeys(OPEN);
const forEverybody = toKeys(FOR_EVERYBODY);
const staff = toKeys(STAFF);

/** Decides who may call which route. It runs for all routes, so that none can forget it. */
export function requireAccess(api: FastifyInstance) {
  const access = openAccess(api.context);
  api.addHook('onRequest', async (request) => {
    const url = request.routeOptions.url?.slice(api.prefix.length);
    if (
      !url ||
      url === '/*' ||
      url === '/brands/logo' ||
      url.startsWith('/content/') ||
      url.startsWith('/connect/')
    )
      return;
    const key = toKey({ method: request.method, url });
    if (open.has(key)) return;
    const isStaffOnly = staff.has(key) || (url.startsWith('/admin/') && !forEverybody.has(key));
    const caller = isStaffOnly ? authenticateAs('Admin', request) : authenticate(request);
    const account = request.headers['x-coaching-account-id'];
    if (
      account &&
      !access.may(caller.userId, 'write', { subject: 'coachingAccount', userId: String(account) })
    ) {
      throw new Refusal(403, 'This coaching account is not yours.', 'not_your_account');
    }
  });
}
