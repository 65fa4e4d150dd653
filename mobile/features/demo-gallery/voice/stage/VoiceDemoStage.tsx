import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnnouncedPage } from '#/components/header/useAnnouncedPage';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Director } from './Director';
import { type StageParts, StageSurface } from './StageSurface';
import { VoiceDemoProvider } from './VoiceDemoProvider';
import type { VoiceScene } from './VoiceDemoState';

interface VoiceDemoStageProps extends StageParts {
  initialScene?: VoiceScene;
  onClose: () => void;
}

/** A design for listening, on three screens of the app, while a made-up session plays. */
export function VoiceDemoStage({ initialScene = 'workout', onClose, ...parts }: VoiceDemoStageProps) {
  const { surface } = useThemeColors();
  const [scene, setScene] = useState(initialScene);
  useAnnouncedPage('A design for listening');
  return (
    <View style={[styles.fill, { backgroundColor: surface }]}>
      <View style={styles.phone}>
        {/* Nothing of one scene's session may follow into the next. */}
        <VoiceDemoProvider key={scene} scene={scene}>
          <StageSurface scene={scene} {...parts} />
          <Director scene={scene} setScene={setScene} onClose={onClose} />
        </VoiceDemoProvider>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center' },
  // On wide windows it stays a phone.
  phone: { flex: 1, width: '100%', maxWidth: 440 },
});
