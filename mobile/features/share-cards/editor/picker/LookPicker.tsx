import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { type ComponentProps, Fragment, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StudioBackButton } from '../../chrome/StudioBackButton';
import { STUDIO } from '../../chrome/studioColors';
import { StudioText } from '../../chrome/StudioText';
import { useScrollMemory } from '../../chrome/useScrollMemory';
import { vaviPresets } from '../../looks/vaviPresets';
import { InspirationLink } from './InspirationLink';
import { IntroTile } from './IntroTile';
import { LookCard } from './LookCard';

interface LookPickerProps {
  /** The look of the card that is being made. */
  currentId: string | undefined;
  onChoose: (preset: VaviPreset) => void;
  /** Leads to pictures that the server makes. Null where it can't make any. */
  onMagic: (() => void) | null;
}

/** Under this name it is remembered how far somebody has scrolled. */
export const LOOKS_SCROLL = 'looks';

const GAP = spacing.md;
const LEAST_CARD_WIDTH = 156;
const WIDEST_GRID = 960;

/** All looks, as pictures. */
export function LookPicker({ currentId, onChoose, onMagic }: LookPickerProps) {
  const { t } = useLocalization();
  const { top, bottom } = useSafeAreaInsets();
  const goBack = useGoBack();
  const { ref, ...memory } = useScrollMemory(LOOKS_SCROLL);
  const [hasNames, setHasNames] = useState(false);
  const window = useWindowDimensions();
  const room = Math.min(window.width, WIDEST_GRID) - 2 * spacing.lg;
  const columns = Math.max(2, Math.floor((room + GAP) / (LEAST_CARD_WIDTH + 60 + GAP)));
  const width = Math.floor((room - (columns - 1) * GAP) / columns);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <StudioBackButton onPress={goBack} />
        {onMagic && (
          <PressableScale
            accessibilityRole="button"
            accessibilityLabel={t('Vidid Urud')}
            haptic="light"
            onPress={onMagic}
            style={styles.magic}
          >
            <Icon name="sparkles" size={16} color="#FFD60A" />
            <StudioText face="strong">{t('Magic')}</StudioText>
          </PressableScale>
        )}
      </View>
      <ScrollView
        ref={ref as ComponentProps<typeof ScrollView>['ref']}
        scrollEventThrottle={16}
        {...memory}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: bottom + spacing.xl }}
      >
        <View style={[styles.grid, { width: room }]}>
          {vaviPresets.map((preset, index) => (
            <Fragment key={preset.id}>
              <LookCard
                preset={preset}
                width={width}
                isCurrent={preset.id === currentId}
                hasName={hasNames}
                onPress={() => onChoose(preset)}
              />
              {index === 0 && (
                <IntroTile width={width} hasNames={hasNames} onPress={() => setHasNames((shown) => !shown)} />
              )}
            </Fragment>
          ))}
        </View>
        <InspirationLink />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  header: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.sm,
  },
  magic: {
    height: 44,
    marginRight: spacing.sm,
    paddingHorizontal: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    borderRadius: borderRadius.full,
    borderWidth: 1,
    borderColor: STUDIO.buttonBorder,
    backgroundColor: STUDIO.button,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, alignSelf: 'center' },
});
