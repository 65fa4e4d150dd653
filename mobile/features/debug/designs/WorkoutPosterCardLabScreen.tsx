/*
 * Draws one made-up workout with WorkoutPosterCard in two lists: first each layout in
 * POSTER_VARIANTS, then the default layout with each blur in POSTER_BLUR_TYPES. Both lists come
 * from the component's own constants, so a layout or blur added there appears here too. Each name
 * serves as key and label.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { POSTER_BLUR_TYPES, POSTER_VARIANTS } from '#/components/poster/posterVariants';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { LabPage } from '#/features/debug/kit/LabPage';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';

/**
 * Spread into each card, so the cards differ only in what is set beside it: description, layout,
 * blur and start handler.
 */
const WORKOUT = {
  title: 'Upper Strength Builder',
  image: { fileUrl: `${MEDIA_BASE_URL}/covers/push-and-pull-supersets.webp`, width: 1280, height: 800 },
  creatorProfile: { displayName: 'Mara Lindqvist', userName: 'mara.lindqvist' },
  exerciseCount: 6,
  totalViews: 9420,
  ratingAverage: 4.6,
};
/**
 * Goes to the layouts; the blurs all get the short text, so its length doesn't vary between them.
 */
const LONG = 'Bench, rows, presses, and accessories in a compact session designed for progressive overload.';
const SHORT = 'Bench, rows, presses: compound lifts in one session.';

/**
 * Stands in for starting a workout. The "list" layout gets undefined instead.
 */
const start = () => toast.info('Nothing starts here');

/** The card of one workout in all its forms. */
export const WorkoutPosterCardLabScreen = () => (
  <LabPage title="Workout poster cards">
    <Section title="Layouts">
      {POSTER_VARIANTS.map((variant) => (
        <View key={variant}>
          <VariantLabel>{variant}</VariantLabel>
          <WorkoutPosterCard
            {...WORKOUT}
            description={LONG}
            variant={variant}
            onStartPress={variant === 'list' ? undefined : start}
          />
        </View>
      ))}
    </Section>
    <Section title="Blurs">
      {POSTER_BLUR_TYPES.map((blurType) => (
        <View key={blurType}>
          <VariantLabel>{blurType}</VariantLabel>
          <WorkoutPosterCard
            {...WORKOUT}
            description={SHORT}
            variant="default"
            blurType={blurType}
            onStartPress={start}
          />
        </View>
      ))}
    </Section>
  </LabPage>
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text variant="h2">{title}</Text>
    {children}
  </View>
);

/**
 * Takes only a string, which here is the constant's own value; the capitals come from the style.
 */
const VariantLabel = ({ children }: { children: string }) => (
  <Text variant="tabLabel" color="textTertiary" style={styles.label}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  section: { gap: 16, marginBottom: 28 },
  label: { fontWeight: '700', letterSpacing: 1.6, textTransform: 'uppercase', marginBottom: 6 },
});
