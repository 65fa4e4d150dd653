import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SignInRoutes } from '#/features/account/sign-in/signInRoutes';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';

/** Whoever is signed in has the app's screens to go to, everybody else the sign-in. */
export type RootRoutes = RootStackParams & { SignIn: NavigatorScreenParams<SignInRoutes> | undefined };
