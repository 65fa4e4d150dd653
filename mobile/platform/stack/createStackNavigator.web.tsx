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
import type { createNativeStackNavigator, NativeStackNavigatorProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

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
  const { background: backgroundColor } = useTheme().colors;
  return render(
    <View style={styles.fill}>
      {state.routes.map(({ key }, index) => {
        const isShown = index === state.index;
        return (
          <View
            key={key}
            aria-hidden={!isShown}
            style={[StyleSheet.absoluteFill, { backgroundColor }, !isShown && styles.covered]}
          >
            {descriptors[key]?.render()}
          </View>
        );
      })}
    </View>,
  );
}

export const createStackNavigator = createNavigatorFactory(Stack) as typeof createNativeStackNavigator;

const styles = StyleSheet.create({ fill: { flex: 1 }, covered: { display: 'none' } });
