import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { useVaviCard } from '../VaviCardContext';
import type { WidgetProps } from './WidgetProps';

/** The body from both sides, with what was trained in colour. */
export function BodyMapWidget({ template, scale }: WidgetProps) {
  const { workout } = useVaviCard();
  const { height } = template.defaultRect;
  const { padding = 0 } = template.background ?? {};
  return (
    <View style={styles.middle}>
      <MuscleDiagram
        muscles={workout.muscleUsage ?? []}
        height={(height - 2 * padding) * scale}
        subjectCreatorProfileId={workout.creatorProfileId}
        isCaptured
      />
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center' } });
