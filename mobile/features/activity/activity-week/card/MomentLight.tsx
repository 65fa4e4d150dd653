import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CompletionSweep } from '#/components/aura/CompletionSweep';
import { useShownWidth } from '#/hooks/useShownWidth';
import { haptics } from '#/lib/haptics/haptics';
import { useAuth } from '#/lib/session/useAuth';
import { celebrateMoment, useIsCelebrated, type WeekMoment } from '../weekMoments';

interface MomentLightProps {
  moment: WeekMoment;
  /** The first day of its week. */
  week: string;
  color: string;
}

/** A light that runs across the card the first time that somebody sees a moment. */
export function MomentLight({ moment, week, color }: MomentLightProps) {
  const personId = useAuth().authData?.userInfo.userId ?? '';
  const isFocused = useIsFocused();
  const [width, onLayout] = useShownWidth();
  const isCelebrated = useIsCelebrated(personId, week, moment);
  const isNew = !isCelebrated && isFocused && width > 0;
  useEffect(() => {
    if (!isNew) return;
    haptics.success();
    celebrateMoment(personId, week, moment);
  }, [isNew, moment, personId, week]);
  return (
    <View onLayout={onLayout} style={[StyleSheet.absoluteFill, styles.light]}>
      <CompletionSweep isComplete={isCelebrated} width={width} accent={color} />
    </View>
  );
}

const styles = StyleSheet.create({ light: { pointerEvents: 'none' } });
