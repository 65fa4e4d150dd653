import {
  createNavigatorFactory,
  type NavigationAction,
  type ParamListBase,
  type RouterFactory,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack';
import { type ComponentRef, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { covered } from '../accessibility/covered.web';
import { isTextField } from '../keyboard/isTextField.web';

// The library's types for its own router allow `undefined` where ours don't.
const createRouter = StackRouter as RouterFactory<
  StackNavigationState<ParamListBase>,
  NavigationAction,
  StackRouterOptions
>;

/**
 * Screens on top of each other, of which the last one shows. The library's own form for browsers draws headers that no
 * screen of ours has, and loads lists and animations for them before the first screen.
 */
function Stack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(createRouter, props);
  return render(
    <View style={styles.fill}>
      {state.routes.map(({ key }, index) => {
        const next = state.routes[index + 1];
        return (
          <Screen
            key={key}
            isShown={index === state.index}
            isSeen={next !== undefined && index + 1 === state.index && isTransparent(descriptors[next.key])}
            isTransparent={isTransparent(descriptors[key])}
          >
            {descriptors[key]?.render()}
          </Screen>
        );
      })}
    </View>,
  );
}

const isTransparent = (screen: { options: NativeStackNavigationOptions } | undefined) =>
  screen?.options.presentation === 'transparentModal';

interface ScreenProps {
  isShown: boolean;
  /** Shows through the one above it, and can't be used. */
  isSeen: boolean;
  isTransparent: boolean;
  children: ReactNode;
}

function Screen({ isShown, isSeen, isTransparent: hasNoGround, children }: ScreenProps) {
  const { background: backgroundColor } = useTheme().colors;
  const view = useFocusOnReturn(isShown);
  return (
    <View
      ref={view}
      aria-hidden={!isShown}
      {...(isSeen && covered(true))}
      style={[StyleSheet.absoluteFill, !hasNoGround && { backgroundColor }, !isShown && !isSeen && COVERED]}
    >
      {children}
    </View>
  );
}

/** Gives the focus back to where it was when the person returns to a screen, instead of to its top. */
function useFocusOnReturn(isShown: boolean) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const left = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    if (!isShown) return;
    const screen: unknown = view.current;
    left.current?.focus({ preventScroll: true });
    return () => {
      const { activeElement } = document;
      const isOurs = screen instanceof HTMLElement && screen.contains(activeElement);
      // Focusing a text field would open the on-screen keyboard.
      const isKept = isOurs && activeElement instanceof HTMLElement && !isTextField(activeElement);
      left.current = isKept ? activeElement : null;
    };
  }, [isShown]);
  return view;
}

export const createStackNavigator = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;

/**
 * The covered screen keeps its layout, because a list without height would return to its top. Rows that came in with
 * an animation stay visible by themselves, and only `contentVisibility` hides them.
 */
const COVERED: object = { visibility: 'hidden', contentVisibility: 'hidden' };

const styles = StyleSheet.create({ fill: { flex: 1 } });
