import { useState } from 'react';
import { MenuSection } from '#/components/rows/MenuSection';
import { debugPlayRandomVoiceCue } from '#/features/activity/run-cues/debugPlayRandomVoiceCue';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MenuLink } from '../MenuLink';

export function VoiceMenu() {
  const navigation = useRootStackNavigation();
  const [cue, setCue] = useState('Start, pause, split or finish, with made-up figures');
  return (
    <MenuSection margin="mx-0">
      <MenuLink
        title="Call with Ziv"
        subtitle="A rehearsal: nothing is heard, sent or logged"
        icon="call-outline"
        onPress={() => navigation.navigate('ZivCallLab')}
      />
      <MenuLink
        staysHere
        title="Say a run announcement"
        subtitle={cue}
        icon="volume-high-outline"
        onPress={() => setCue(debugPlayRandomVoiceCue('on'))}
      />
    </MenuSection>
  );
}
