import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';
import { trimSlashes } from '#/lib/links/decodeSegment';
import { normalizeIncomingPath } from '#/lib/links/normalizeIncomingPath';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { stateForWorkspaceLink } from '#/shell/navigation/mainDestinations';
import { isWorkspaceKey, type WorkspaceKey } from '#/shell/workspaces/workspaceKey';
import { screenAddresses, tabAddresses } from './addresses.generated';
import type { RootRoutes } from './rootRoutes';

/** Which screen an address opens. The browser shows these paths; on the phone links carry them. */
const config: NonNullable<LinkingOptions<RootRoutes>['config']> = {
  initialRouteName: 'MainTabs',
  screens: {
    SignIn: {
      initialRouteName: 'Login',
      screens: {
        Login: 'login',
        Signup: 'signup',
        SmsLogin: 'login/text',
        ForgotPassword: 'forgot-password',
        ResetPassword: 'reset-password',
      },
    },
    MainTabs: {
      path: '',
      screens: tabAddresses,
    },
    ...screenAddresses,
    Welcome: {
      ...screenAddresses.Welcome,
      initialRouteName: 'Greeting',
      screens: {
        Greeting: '',
        work: 'train',
        move: 'move',
        fuel: 'fuel',
        reach: 'reach',
        You: 'you',
        Return: 'sign-in',
      },
    },
  },
};

/** The workspace that an address names, such as "goals". */
export function workspaceInPath(path: string): WorkspaceKey | undefined {
  const [name] = trimSlashes(path).split('?');
  return isWorkspaceKey(name) ? name : undefined;
}

/** The screens that an address leads to: the app's own, or one of the public site. */
export const stateOfPath: typeof getStateFromPath = (incoming, options = config) => {
  const path = normalizeIncomingPath(incoming);
  const workspace = workspaceInPath(path);
  const state =
    workspace && workspace !== 'workout' ? stateForWorkspaceLink(workspace) : getStateFromPath(path, options);
  const opened = state && findFocusedRoute(state);
  // The browser keeps showing the address as it came, so that a reload opens the same one.
  if (opened) Object.assign(opened, { path: incoming });
  return state;
};

const RECORD = '%5Bobject%20Object%5D';

/** The address of a screen. A record that one screen hands to the next has no place in it: it is read anew. */
const pathOfState: typeof getPathFromState = (state, options) => {
  const [path = '', query = ''] = getPathFromState(state, options).split('?');
  const kept = query.split('&').filter((param) => param && !param.endsWith(RECORD));
  return kept.length > 0 ? `${path}?${kept.join('&')}` : path;
};

export const linking: LinkingOptions<RootRoutes> = {
  prefixes: ['corvanta://', SITE_ORIGIN],
  config,
  getStateFromPath: stateOfPath,
  getPathFromState: pathOfState,
};
