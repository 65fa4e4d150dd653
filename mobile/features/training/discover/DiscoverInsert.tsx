import type { DiscoverSection } from '@corvanta/shared/src/training/discover/DiscoverFeed';
import { toDiscoverFace } from '@corvanta/shared/src/training/discover/discoverPicks';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { FramedCover } from '#/components/poster/FramedCover';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface DiscoverInsertProps {
  sections: readonly DiscoverSection[];
  isOpen: boolean;
  onPress: () => void;
}

const DAY_MS = 86_400_000;
const PICTURE_WIDTH = 900;

/** The way into Discover, with a picture of what is offered there. */
export function DiscoverInsert({ sections, isOpen, onPress }: DiscoverInsertProps) {
  const { t } = useLocalization();
  const [day] = useState(() => Math.floor(Date.now() / DAY_MS));
  const face = toDiscoverFace(sections, day);
  return (
    <Card
      onPress={onPress}
      accessibilityLabel={isOpen ? t('Close the picks') : t('Find a program')}
      style={styles.tile}
    >
      <FramedCover
        image={face?.heroImage ?? face?.image}
        frame="hero"
        pixels={PICTURE_WIDTH}
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, styles.scrim]} />
      <View style={styles.icon}>
        <Icon name={isOpen ? 'chevron-up' : 'compass'} size={30} color="#ffffff" />
      </View>
      <Text variant="labelSmall" color="textOnImage">
        {t('Find a program')}
      </Text>
      <Text variant="tabLabel" color="textOnImage" numberOfLines={1}>
        {isOpen ? t('Tap to close') : t('Tap or pull for your picks')}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    gap: 6,
    paddingBottom: spacing['2xl'],
    overflow: 'hidden',
    backgroundColor: '#1d2026',
  },
  scrim: { backgroundColor: 'rgba(0,0,0,0.52)' },
  icon: { height: 40, justifyContent: 'center' },
});
