import { useEffect, useState } from 'react';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { openPrograms, type OpenProgramStore } from './openPrograms';

/** A program's editor goes by who edits whose program; that of a new one has no program yet. */
export const NEW_PROGRAM = 'new';
export const nameEditor = (accountId: string, clientId: string, programId: string) =>
  [accountId, clientId, programId].join(':');

/**
 * The draft of the editor below this screen. A reload leaves this screen without one, and the editor, which brings back
 * what was written, takes its place.
 */
export function useOpenProgram(editor: string): OpenProgramStore | undefined {
  const navigation = useRootStackNavigation();
  const [store] = useState(() => openPrograms.get(editor));
  useEffect(() => {
    if (store) return;
    const [programId, coachingClientId] = editor.split(':').toReversed();
    if (editor === NEW_PROGRAM || !programId) navigation.replace('CreateProgram');
    else navigation.replace('EditProgram', { programId, ...(coachingClientId && { coachingClientId }) });
  }, [editor, navigation, store]);
  return store;
}
