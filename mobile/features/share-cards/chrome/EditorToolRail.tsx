import { phrase } from '@corvanta/shared/src/localization/phrase';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconName } from '#/components/type/Icon';
import { borderRadius, spacing } from '#/components/type/tokens';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { useLocalization } from '#/lib/localization/useLocalization';
import { STUDIO_BUTTON_SIZE, StudioIconButton } from './StudioIconButton';
import { StudioGlass } from './StudioGlass';

export interface EditorRailTool {
  key: string;
  icon: IconName;
  renderIcon?: (color: string) => ReactNode;
  onPress: () => void;
  active?: boolean;
  accessibilityLabel: string;
  /** The step of the studio's tour that points at the tool. */
  tourStep?: keyof typeof TOUR_TEXTS;
  /** Stands beside the rail while the tool is active. */
  flyout?: ReactNode;
}

const TOUR_TEXTS = {
  looks: {
    name: phrase('Change the look'),
    description: phrase('Your photos, stickers and words come along.'),
  },
  stickers: {
    name: phrase('Add stickers'),
    description: phrase('Drop in stats, routes, muscle maps, and other Vavi stickers.'),
  },
  text: { name: phrase('Say it yourself'), description: phrase('Write a line, and pull it where you like.') },
};

const PITCH = 50;

interface EditorToolRailProps {
  tools: readonly EditorRailTool[];
  /** Free at its right on wide windows, so that it stands beside the card. */
  right?: number;
}

/** The card's tools, one below the other at its edge. */
export function EditorToolRail({ tools, right = 0 }: EditorToolRailProps) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const openIndex = tools.findIndex(({ active, flyout }) => Boolean(active && flyout));
  const open = tools[openIndex];
  return (
    <View style={[styles.place, { top: top + spacing.sm, right: right + spacing.sm }]}>
      {open && (
        <Animated.View
          key={open.key}
          entering={FadeIn.duration(140)}
          exiting={FadeOut.duration(100)}
          style={[styles.flyout, { marginTop: openIndex * PITCH }]}
        >
          <StudioGlass variant="dock" radius={borderRadius.xl} />
          {open.flyout}
        </Animated.View>
      )}
      <View accessibilityRole="toolbar" style={styles.rail}>
        <StudioGlass radius={RAIL_RADIUS} />
        {tools.map(({ key, tourStep, icon, renderIcon, onPress, active, accessibilityLabel }) => {
          const tool = { icon, renderIcon, onPress, active, accessibilityLabel };
          const button = <StudioIconButton {...tool} surface="bare" />;
          const explained = tourStep && TOUR_TEXTS[tourStep];
          return explained ? (
            <TourZone
              key={key}
              stepKey={tourStep}
              name={t(explained.name)}
              description={t(explained.description)}
            >
              {button}
            </TourZone>
          ) : (
            <Fragment key={key}>{button}</Fragment>
          );
        })}
      </View>
    </View>
  );
}

const RAIL_RADIUS = STUDIO_BUTTON_SIZE / 2 + spacing.xs;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing.sm,
    pointerEvents: 'box-none',
  },
  rail: { padding: spacing.xs, gap: PITCH - STUDIO_BUTTON_SIZE },
  flyout: { borderRadius: borderRadius.xl, overflow: 'hidden' },
});
