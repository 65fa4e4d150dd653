import { NavigationContainerRefContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { micParts } from '#/components/docked/micParts';
import { micPress } from '#/components/docked/micPress';
import { ComingSheet } from '#/components/lazy/ComingSheet';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useLatest } from '#/hooks/useLatest';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { microphoneWanted } from '#/shell/requests/microphone';
import { appPlace } from '../app-state/appPlace';
import { dock } from './dockState';
import { registerWatchVoiceController } from '../watch/voiceBridge';

const loadAssistant = () => import('./voiceAssistant');

/** Fetched when somebody first speaks to the assistant. */
const Dock = createLazyPart(async () => (await import('./OwnVoiceDock')).OwnVoiceDock);

/** Begins a conversation at a press on the microphone, and shows it over every screen. */
export function VoiceDockHost() {
  const navigation = use(NavigationContainerRefContext);
  const { t } = useLocalization();
  const latest = useLatest(t);
  const [hasBegun, setBegun] = useState(false);
  const [isComing, setComing] = useState(false);
  const isWanted = useRef(false);
  const giveUp = () => {
    isWanted.current = false;
    setComing(false);
  };

  useEffect(() => {
    if (!navigation) return undefined;
    const note = () => {
      const root = navigation.getRootState()?.routes.at(-1)?.name ?? null;
      appPlace.set({ root, route: navigation.getCurrentRoute()?.name ?? null });
    };
    note();
    return navigation.addListener('state', note);
  }, [navigation]);

  const isListening = useExternalStore(dock).status !== 'closed';
  useEffect(() => micParts.fill({ isListening }), [isListening]);

  useEffect(() => {
    const prepare = async () => {
      const { surroundings, voiceAssistant } = await loadAssistant();
      surroundings.navigation = navigation as unknown as RootStackNavigation;
      setBegun(true);
      surroundings.t = (text) => latest.current(text);
      return voiceAssistant;
    };
    const start = async () => {
      isWanted.current = true;
      setComing(true);
      try {
        const assistant = await prepare();
        if (isWanted.current) assistant.toggle();
      } finally {
        setComing(false);
      }
    };
    const stop = async () => (await loadAssistant()).voiceAssistant.stop();
    const stops = [
      micPress.onRequest(() => void start()),
      microphoneWanted.add(() => {
        if (dock.getSnapshot().status !== 'closed') void stop();
      }),
      registerWatchVoiceController({
        start: async () => (await prepare()).start(),
        stop: () => void stop(),
        run: async (command) => (await prepare()).run(command),
      }),
    ];
    if (micPress.takeWaiting()) void start();
    return () => stops.forEach((end) => end());
  }, [latest, navigation]);

  return (
    <>
      <ComingSheet visible={isComing} onClose={giveUp} />
      {hasBegun && <Dock />}
    </>
  );
}
