import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SignInRoutes } from '#/features/sign-in/signInRoutes';

export type RootRoutes = {
  SignIn: NavigatorScreenParams<SignInRoutes> | undefined;
  MainTabs: undefined;
};
