import {
  createNavigatorFactory,
  type NavigationAction,
  type ParamListBase,
  type RouterFactory,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { createNativeStackNavigator, NativeStackNavigatorProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { AuroraShell } from '#/components/aurora/AuroraShell';
import { StepTransition } from '../../kit/StepTransition';

// The library's types for its own router allow `undefined` where ours don't.
const createRouter = StackRouter as RouterFactory<
  StackNavigationState<ParamListBase>,
  NavigationAction,
  StackRouterOptions
>;

/** What the lights know an act by, where that isn't its name. */
const PAGE_KINDS: Readonly<Record<string, string>> = { Return: 'signin' };

/**
 * Acts over one field of lights, of which only the last one is there. Each has an address, so that the ways back of phone
 * and browser lead from act to act, and a reload stays where it was.
 */
function Acts(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(createRouter, props);
  const { key = '', name = '' } = state.routes[state.index] ?? {};
  // The first act goes on where the start left off, and only the others come in.
  const [first] = useState(key);
  const [hasMoved, setMoved] = useState(false);
  if (key !== first && !hasMoved) setMoved(true);
  return render(
    <AuroraShell page={PAGE_KINDS[name] ?? name}>
      <StepTransition step={key} enabled={hasMoved} fill>
        {descriptors[key]?.render()}
      </StepTransition>
    </AuroraShell>,
  );
}

export const createActNavigator = createNavigatorFactory(Acts) as typeof createNativeStackNavigator;
