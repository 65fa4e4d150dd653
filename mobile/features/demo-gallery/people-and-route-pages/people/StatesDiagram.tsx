/*
 * Lists three ways in which a shared session can be interrupted, each on a card with an icon
 * beside a title and an explanation.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Reveal } from '../../page-kit/Reveal';

/**
 * The written type keeps icon as an IconName; inferred, it would widen to string. The titles are
 * React keys and must differ.
 */
const STATES: readonly { icon: IconName; title: string; body: string }[] = [
  {
    icon: 'cloud-offline-outline',
    title: 'The signal is gone',
    body: 'You both log on, each for yourself. What you log waits, and reaches the other when the signal is back.',
  },
  {
    icon: 'refresh-outline',
    title: 'The phone restarts',
    body: 'For twelve hours, your session goes on where it was.',
  },
  {
    icon: 'flag-outline',
    title: 'One of you has finished',
    body: 'The other sees it, and trains on. What you have lifted stays with you.',
  },
];

/** What happens to a session when somebody drops out of it. */
export function StatesDiagram() {
  const { ink } = usePageAccent();
  return (
    <Reveal style={styles.states}>
      {STATES.map(({ icon, title, body }) => (
        <Card key={title} style={styles.state}>
          <Icon name={icon} size={24} color={ink} />
          <View style={styles.texts}>
            <Text variant="label">{title}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {body}
            </Text>
          </View>
        </Card>
      ))}
    </Reveal>
  );
}

/**
 * The texts take the width that the icon leaves, so a long body wraps beside the icon and not
 * under it.
 */
const styles = StyleSheet.create({
  states: { gap: spacing.sm },
  state: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
