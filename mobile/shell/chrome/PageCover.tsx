import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { PaneHeroChips } from './PaneHeroChips';
import { PANE_COVER_STYLE } from './panePage';

interface PageCoverProps {
  picture: ReactNode;
  /** Stands above the title. */
  line?: string | undefined;
  title: string;
  height: number;
  /** In the second column, where the cover is a card and has the page's actions on it. */
  isPane?: boolean | undefined;
  /** What the page shows, where that isn't plain. */
  kind?: string | undefined;
  actions?: ReactNode;
  children?: ReactNode;
}

/** The picture that a page opens with, and the page's name on it. */
export const PageCover = ({
  picture,
  line,
  title,
  height,
  isPane,
  kind,
  actions,
  children,
}: PageCoverProps) => (
  <View style={[styles.cover, { height }, isPane && PANE_COVER_STYLE]}>
    {picture}
    <LinearGradient colors={SHADE} locations={[0, 0.35, 0.55, 1]} style={styles.shade} />
    <View style={styles.texts}>
      {kind && <PaneHeroChips kind={kind} />}
      {line ? (
        <Text variant="label" color="textOnImage">
          {line}
        </Text>
      ) : null}
      <Text variant="h1" color="textOnImage" numberOfLines={isPane ? 2 : 3}>
        {title}
      </Text>
      {children}
    </View>
    {isPane && <View style={styles.actions}>{actions}</View>}
  </View>
);

/** Keeps the white buttons above and the texts below readable over bright pictures. */
const SHADE = ['rgba(0,0,0,0.45)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.15)', 'rgba(0,0,0,0.82)'] as const;

const styles = StyleSheet.create({
  cover: { justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#1d2026' },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  texts: { ...pageColumn, paddingBottom: spacing.lg, gap: spacing.xs },
  actions: { position: 'absolute', top: spacing.xs, right: spacing.xs },
});
