import type { BodySide } from '@corvanta/shared/src/body/muscles/bodyFrame';
import { Image } from '#/components/image/Image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { TileGrid } from '#/components/lists/TileGrid';
import { toast } from '#/components/toast/toast';
import { spacing } from '#/components/type/tokens';
import { useIsFeminineDiagram } from '#/hooks/records/useIsFeminineDiagram';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { chooseBody } from './chooseBody';
import { personalizationStore } from './personalizationStore';

interface BodyChoicesProps {
  onChosen: () => void;
  onBack: () => void;
}

/** The bodies that were made of a person, one to choose for each side. */
export function BodyChoices({ onChosen, onBack }: BodyChoicesProps) {
  const { t } = useLocalization();
  const isFeminine = useIsFeminineDiagram();
  const { generatedFront, generatedBack, frontChoiceId, backChoiceId } =
    useExternalStore(personalizationStore);
  const [side, setSide] = useState<BodySide>('front');
  const [ids, setIds] = useState<Record<BodySide, string | null>>({
    front: frontChoiceId,
    back: backChoiceId,
  });
  const [isFitting, setFitting] = useState(false);
  const offered = { front: generatedFront, back: generatedBack };
  const [front, back] = (['front', 'back'] as const).map((one) =>
    offered[one].find(({ id }) => id === ids[one]),
  );

  const finish = async () => {
    if (!front || !back) {
      setSide(front ? 'back' : 'front');
      return;
    }
    setFitting(true);
    const isDone = await chooseBody({ front, back }, isFeminine).catch((error: unknown) => {
      console.warn('[muscle-diagram] the body was not fitted:', error);
      return false;
    });
    setFitting(false);
    if (isDone) {
      haptics.success();
      onChosen();
    } else toast.error(t('These pictures could not be used'), t('Try another one, or again in a moment.'));
  };
  return (
    <View style={styles.page}>
      <SegmentedControl
        items={[
          { value: 'front', label: t('Front') },
          { value: 'back', label: t('Back') },
        ]}
        value={side}
        onChange={(next) => setSide(next === 'back' ? 'back' : 'front')}
      />
      <View role="radiogroup" accessibilityLabel={side === 'front' ? t('Front') : t('Back')}>
        <TileGrid leastWidth={100}>
          {offered[side].map(({ id, uri }, index) => (
            <ChoiceFrame
              key={id}
              selected={id === ids[side]}
              disabled={isFitting}
              accessibilityLabel={t('Body {number}', { number: index + 1 })}
              onPress={() => {
                setIds({ ...ids, [side]: id });
                if (side === 'front' && !ids.back) setSide('back');
              }}
              style={styles.choice}
            >
              <Image source={uri} contentFit="cover" transition={150} style={styles.picture} />
            </ChoiceFrame>
          ))}
        </TileGrid>
      </View>
      <View style={styles.buttons}>
        <Button flex={1} variant="secondary" title={t('Back')} disabled={isFitting} onPress={onBack} />
        <Button
          flex={1}
          title={front && back ? t('Use this body') : t('Next')}
          loading={isFitting}
          disabled={!front && !back}
          onPress={finish}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  choice: { overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 0.58 },
  buttons: { flexDirection: 'row', gap: spacing.sm },
});
