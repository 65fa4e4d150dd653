import type { LinkingOptions } from '@react-navigation/native';
import type { RootRoutes } from './rootRoutes';

/** Which screen an address opens. The browser shows these paths; on the phone links carry them. */
export const linking: LinkingOptions<RootRoutes> = {
  prefixes: ['corvanta://'],
  config: {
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
      MainTabs: '',
    },
  },
};
