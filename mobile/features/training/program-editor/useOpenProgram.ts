import { useEffect, useState } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openPrograms, type OpenProgramStore } from './openPrograms';

/** The draft of the editor below this screen. Without one, as after a reload, there is nothing to write into. */
export function useOpenProgram(name: string): OpenProgramStore | undefined {
  const navigation = useRootStackNavigation();
  const [store] = useState(() => openPrograms.get(name));
  useEffect(() => {
    if (!store) navigation.popTo('MainTabs');
  }, [navigation, store]);
  return store;
}
