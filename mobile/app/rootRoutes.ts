import type { NavigatorScreenParams } from '@react-navigation/native';
import type { SignInRoutes } from '#/features/account/sign-in/signInRoutes';
import type { RootStackParams } from '#/shell/navigation/rootStackParams';

/** Signed-in people have the app's screens, all others the sign-in. */
export type RootRoutes = RootStackParams & { SignIn: NavigatorScreenParams<SignInRoutes> | undefined };
